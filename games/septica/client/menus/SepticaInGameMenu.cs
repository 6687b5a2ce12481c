/*
 * Shows the Septica section of the in-game menu. changeOnTurn stores the new state and has update
 * run on the main thread, and update redraws everything from that state and the current table.
 * Presses go the other way, as messages posted to the queue. initialize must come first, since all
 * other work on the scene starts from the section it loads.
 */
using System.Globalization;
using engine;
using septica;

namespace client;

/// <summary>What the player can press while he is on turn, and the points of the running game.</summary>
public class SepticaInGameMenu(
    InQueue inQueue, ActiveGame activeGame, MainThreadExecutor mainThreadExecutor, UserInfoService userInfoService, SpyButton spyButton)
    : GameTypeInGameMenu
{
    private SceneObject section = null!;
    /// <summary>
    /// Both flags are volatile because changeOnTurn may set them on another thread than the one on
    /// which update reads them.
    /// </summary>
    private volatile bool isActive;
    private volatile bool isOnTurn;

    public string gameType => SepticaModelConfig.TYPE;

    public void initialize(SceneObject holder)
    {
        section = MenuMarkup.load("menu/in_game/septica", holder);
        spyButton.initialize(find("spy_button"));
        find("stay_button").onClick(stay);
        find("septica_current_score").onClick(() => inQueue.post(GameMovesProcedureMessage.openMenu("score_menu")));
    }

    public void update()
    {
        section.setActive(isActive);
        // Without a table, or with one of another game, the section keeps its last contents.
        if (!isActive || activeGame.clientModel is not { status.result: SepticaModelResult result } table)
        {
            return;
        }
        find("items").setActive(isOnTurn);
        find("spy_button").get<Button>()!.interactable = table.settings.spyingEnabled;
        spyButton.update();
        // Staying is offered only on the player's turn and only if the number of cards in the
        // trick permits it.
        find("stay_button").setActive(isOnTurn && SepticaGameUtil.canDoNotPlay(table.bottomCards().size()));
        find("septica_current_score").setActive(!activeGame.isMission);
        for (int seat = 0; seat < SepticaStatus.SEATS; seat++)
        {
            SceneObject line = find("team_" + seat);
            line.setText("points", result.currentPoints[seat].ToString(CultureInfo.InvariantCulture));
            userInfoService.showMembers(line, table.playerInfo(seat));
        }
    }

    public void changeOnTurn(bool active, bool onTurn)
    {
        (isActive, isOnTurn) = (active, onTurn);
        // Scene objects are changed on the main thread, so the update is queued there and not
        // called directly.
        mainThreadExecutor.executeUpdate(update);
    }

    public void setTimerValue(int gameId, int player, int seconds) => spyButton.setRemainingSeconds(gameId, player, seconds);

    public void localize() => section.setText("stay_button", Loc.t("common.stay"));

    private void stay()
    {
        // The flag is cleared before the message goes out, so the button vanishes at once and does
        // not invite a second press.
        isOnTurn = false;
        update();
        inQueue.post(GameMovesProcedureMessage.gameButton(SepticaMovesSubProcedure.STAY));
    }

    private SceneObject find(string name) => EngineUtil.findObject(section, name);
}
