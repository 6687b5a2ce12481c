/*
 * Turns the state of the turn into visible buttons and clicks into posted requests. Callers on
 * other threads record their wish in isActive and choice and queue update, which reads both on the
 * main thread and switches the scene objects. A click posts its request and leaves the buttons as
 * they are until changeOnTurn or a method of the handler is called. initialize must run first,
 * since update and localize look objects up below the section it loads.
 */
using engine;

namespace client;

/// <summary>What the player can press while he is on turn at a table of either game.</summary>
public class CrazyEightsInGameMenu(
    string gameType, InQueue inQueue, MainThreadExecutor mainThreadExecutor, CrazyEightsItemsSubMenu boosters, UserActions userActions)
    : GameTypeInGameMenu, CrazyEightsInGameHandler
{
    private const string DRAW = "draw_card_button";
    private const string PASS = "pass_button";

    /// <summary>It stands where the button to draw was: who clicks that twice doesn't want to pass.</summary>
    private const double DOUBLE_CLICK_SECONDS = 0.7;

    private static readonly (string button, string text, GameMovesProcedureMessage request)[] BUTTONS =
    [
        (DRAW, "common.draw_card", GameMovesProcedureMessage.crazyEightsDrawCard()),
        (PASS, "common.pass", GameMovesProcedureMessage.crazyEightsPass()),
        ("cancel_button", "common.cancel", GameMovesProcedureMessage.crazyEightsCancelColor()),
    ];

    /// <summary>
    /// Each letter names both the scene object, as in color_R, and the colour in the request.
    /// </summary>
    private static readonly string[] COLORS = ["R", "G", "B", "Y"];

    private SceneObject section = null!;
    private volatile bool isActive;
    /// <summary>
    /// Written through Interlocked by whichever thread calls; update copies it once, so that one
    /// pass shows one choice.
    /// </summary>
    private Choice choice;
    /// <summary>
    /// double.MaxValue means that pass isn't on show. update sets it, the click on pass reads it.
    /// </summary>
    private double passShownAt = double.MaxValue;

    private enum Choice { NONE, DRAW, PASS, COLOR }

    public string gameType { get; } = gameType;

    public void initialize(SceneObject holder)
    {
        section = MenuMarkup.load("menu/in_game/crazy_eights", holder);
        section.name = gameType + "_in_game";
        foreach ((string button, _, GameMovesProcedureMessage request) in BUTTONS)
        {
            onClick(button, request);
        }
        foreach (string color in COLORS)
        {
            onClick("color_" + color, GameMovesProcedureMessage.crazyEightsColor(color));
        }
        boosters.initialize(section);
    }

    public void update()
    {
        Choice shown = choice;
        section.setActive(isActive);
        show(DRAW, shown == Choice.DRAW);
        // The time is taken at the first update that shows pass and kept by later ones, so a
        // refresh doesn't start the wait anew.
        if (shown != Choice.PASS)
        {
            passShownAt = double.MaxValue;
        }
        else if (passShownAt == double.MaxValue)
        {
            passShownAt = Application.seconds;
        }
        show(PASS, shown == Choice.PASS);
        show("select_color", shown == Choice.COLOR);
        if (isActive)
        {
            boosters.update(isOnTurn: shown is Choice.DRAW or Choice.PASS);
        }
    }

    public void changeOnTurn(bool active, bool onTurn)
    {
        // Set before change queues the update that reads it. The end of a turn also closes an open
        // choice of colour, unlike hideButtons.
        isActive = active;
        change(onTurn ? Choice.DRAW : Choice.NONE);
    }

    public void showPassAfterCardIsDrawn() => change(Choice.PASS);
    public void showSelectColor() => change(Choice.COLOR);

    /// <summary>An open choice of colour stays: the card that needs it lies on the table already.</summary>
    public void hideButtons()
    {
        Interlocked.CompareExchange(ref choice, Choice.NONE, Choice.DRAW);
        Interlocked.CompareExchange(ref choice, Choice.NONE, Choice.PASS);
        refresh();
    }

    public void setTimerValue(int gameId, int player, int seconds) => boosters.setRemainingSeconds(gameId, player, seconds);

    public void localize()
    {
        foreach ((string button, string text, _) in BUTTONS)
        {
            section.setText(button, Loc.t(text));
        }
        section.setText("title", Loc.t("common.select_color"));
    }

    private void change(Choice next)
    {
        Interlocked.Exchange(ref choice, next);
        refresh();
    }

    private void refresh() => mainThreadExecutor.executeUpdate(update);

    private void show(string name, bool shown) => EngineUtil.findObject(section, name).setActive(shown);

    private void onClick(string name, GameMovesProcedureMessage request) =>
        EngineUtil.findObject(section, name).onClick(() =>
        {
            // With pass shown at 10.0, a click at 10.5 is dropped and one at 10.8 is posted.
            if (name != PASS || Application.seconds > passShownAt + DOUBLE_CLICK_SECONDS)
            {
                inQueue.post(request);
                if (name == DRAW)
                {
                    userActions.userTakenAction("crazy_eights_draw_card");
                }
            }
        });
}
