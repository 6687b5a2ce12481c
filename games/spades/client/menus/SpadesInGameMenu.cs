using core;
using engine;
using spades;

namespace client;

/// <summary>What the player can press while he is on turn.</summary>
public class SpadesInGameMenu(ClientSender clientSender, ActiveGame activeGame, MainThreadExecutor mainThreadExecutor) : GameTypeInGameMenu
{
    private SceneObject section = null!;
    private volatile bool isActive;
    private volatile bool isOnTurn;

    public string gameType => SpadesModelConfig.TYPE;

    private SpadesGuiModel? table => activeGame.guiModel as SpadesGuiModel;

    public void initialize(SceneObject holder)
    {
        section = MenuMarkup.load("menu/in_game/spades", holder);
        for (int tricks = 0; tricks <= SpadesModelConfig.CARDS_PER_SEAT; tricks++)
        {
            int bid = tricks;
            EngineUtil.findObject(section, "bid_" + tricks).onClick(() => send(bid));
        }
        EngineUtil.findObject(section, "blind_nil_button").onClick(() => send(SpadesModel.BLIND_NIL));
        EngineUtil.findObject(section, "see_cards_button").onClick(() =>
        {
            table?.showOwnCards();
            update();
        });
    }

    public void update()
    {
        section.setActive(isActive);
        bool isBidding = isOnTurn && activeGame.clientModel?.status is { gameStatus: SpadesStatus.WAIT_FOR_BID };
        bool isBlind = table?.isFaceDown(activeGame.seatOnPlace) == true;
        EngineUtil.findObject(section, "bid").setActive(isBidding && !isBlind);
        EngineUtil.findObject(section, "blind_nil").setActive(isBidding && isBlind);
    }

    public void changeOnTurn(bool active, bool onTurn)
    {
        (isActive, isOnTurn) = (active, onTurn);
        mainThreadExecutor.executeUpdate(update);
    }

    public void setTimerValue(int gameId, int player, int seconds) { }
    public void localize() { }

    private void send(int bid)
    {
        isOnTurn = false;
        update();
        clientSender.sendMessage(new SpadesBidMove(activeGame.seatOnPlace, bid) { gameId = activeGame.gameId }, activeGame.serverId);
    }
}
