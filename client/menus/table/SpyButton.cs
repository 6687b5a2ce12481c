using core;
using engine;

namespace client;

/// <summary>The booster that shows what the others hold, wherever a game puts it.</summary>
public class SpyButton(
    InQueue inQueue, ClientSender clientSender, ActiveGame activeGame, TimedItems timedItems, BoosterPayment boosterPayment,
    UiMessages uiMessages)
{
    /// <summary>Among strangers; looking around takes as long.</summary>
    private const int SECONDS_TO_SPY = 7;

    private readonly TimedItemHandler handler = new(inQueue, boosterPayment) { asksFirst = true };
    private int secondsRemaining;

    /// <param name="button">A "booster" of the scenes.</param>
    public void initialize(SceneObject button)
    {
        handler.initialize(button, timedItems.spy());
        handler.setAction(spy);
    }

    public void update() => handler.update();

    /// <summary>Whole seconds that a seat has used of its turn.</summary>
    public void setRemainingSeconds(int gameId, int player, int seconds)
    {
        if (gameId == activeGame.gameId && player == activeGame.seatOnPlace)
        {
            secondsRemaining = activeGame.clientModel!.moveTimeout() - seconds;
        }
    }

    private void spy()
    {
        if (activeGame.clientModel?.isTimeoutActive() == true && secondsRemaining <= SECONDS_TO_SPY)
        {
            uiMessages.show(Loc.t("message.no_time_for_spy"));
            return;
        }
        clientSender.sendMessage(new SpyMove { gameId = activeGame.gameId, place = activeGame.seatOnPlace }, activeGame.serverId);
    }
}
