/*
 * Runs the Zorvane section of the in-game menu: booster buttons, a message for hints and one for a
 * stuck grid. initialize() loads the section in which all later searches are made, so it must come
 * first. Presses are posted to the queue as requests, and changeOnTurn() stores its flags and
 * leaves the drawing to update() on the main thread. showMessages() chooses the message from the
 * hint in the gui model and the state of the client model.
 */
using engine;
using zorvane;

namespace client;

/// <summary>Hint and undo beside the board, and what is said when no card fits any more.</summary>
public class ZorvaneInGameMenu(
    InQueue inQueue, MissionTable missionTable, MainThreadExecutor mainThreadExecutor, ActiveGame activeGame, TimedItems timedItems,
    BoosterPayment boosterPayment) : GameTypeInGameMenu
{
    private static readonly (string holder, string text, string key)[] TEXTS =
    [
        ("magic_move_message", "no_solution_text", "game_menu.zorvane.no_solution_found"), ("magic_move_message", "button_close", "common.close"),
        ("no_valid_moves_message", "no_valid_moves_text", "game_menu.zorvane.no_valid_moves"), ("no_valid_moves_message", "button_restart", "common.restart"),
    ];

    private SceneObject section = null!;
    private SceneObject magicMoveMessage = null!;
    private SceneObject noValidMovesMessage = null!;
    private TimedItemHandler[] items = [];
    /// <summary>
    /// Set in changeOnTurn() and read later in update() on the main thread; volatile makes the new
    /// value visible there.
    /// </summary>
    private volatile bool isActive;
    private volatile bool isOnTurn;

    public string gameType => ZorvaneModelConfig.TYPE;

    /// <summary>
    /// Null without a gui model or with one of another game, so each use has to allow for that.
    /// </summary>
    private ZorvaneGuiModel? shown => activeGame.guiModel as ZorvaneGuiModel;

    public void initialize(SceneObject holder)
    {
        section = MenuMarkup.load("menu/in_game/zorvane", holder);
        (magicMoveMessage, noValidMovesMessage) = (find("magic_move_message"), find("no_valid_moves_message"));
        // Each request has two buttons, which share one timed item and post the same message.
        items =
        [
            add("magic_move", timedItems.zorvaneMagicMove(), ZorvaneMovesSubProcedure.MAGIC_MOVE),
            add("undo", timedItems.zorvaneUndo(), ZorvaneMovesSubProcedure.UNDO),
            add("magic_move_item", timedItems.zorvaneMagicMove(), ZorvaneMovesSubProcedure.MAGIC_MOVE),
            add("undo_item", timedItems.zorvaneUndo(), ZorvaneMovesSubProcedure.UNDO),
        ];
        find("button_close").onClick(() =>
        {
            // Without the hint, showMessages() goes on to the check for a stuck grid, and its
            // update() enables the hint button again.
            if (shown is { } table)
            {
                table.hint = null;
            }
            showMessages();
        });
        find("button_restart").onClick(restart);
    }

    public void update()
    {
        section.setActive(isActive);
        find("items").setActive(isOnTurn);
        Array.ForEach(items, item => item.update());
        // the same question has the same answer, and would be paid again
        find("magic_move").get<Button>()!.interactable = shown?.hint == null;
        // canUndo needs more than one taken place, because the first was opened with the grid and
        // not by the player. Any other model disables the button as well.
        find("undo").get<Button>()!.interactable = activeGame.clientModel is ZorvaneClientModel { canUndo: true };
    }

    public void changeOnTurn(bool active, bool onTurn)
    {
        (isActive, isOnTurn) = (active, onTurn);
        // The flags are set before this call, so the update finds the new values whenever it runs.
        mainThreadExecutor.executeUpdate(update);
    }

    public void setTimerValue(int gameId, int player, int seconds) { }

    public void localize()
    {
        foreach ((string holder, string text, string key) in TEXTS)
        {
            find(holder).setText(text, Loc.t(key));
        }
    }

    /// <summary>A hint that is not yet followed comes before the news that nothing fits.</summary>
    public void showMessages()
    {
        hideMessages();
        // A hint with 0 undos gets no message here and leads to the check for a stuck grid.
        if (shown?.hint is { undos: > 0 } hint)
        {
            displayMagicMoveMessage(hint.undos, hint.card);
        }
        else
        {
            displayNoValidMovesMessage(activeGame.clientModel is ZorvaneClientModel { isStuck: true });
        }
        // Comes last in both cases, since the hint also decides whether its button can be pressed.
        update();
    }

    /// <summary>The hint leads back first: so many cards must be given back before this one helps.</summary>
    private void displayMagicMoveMessage(int undos, string card)
    {
        magicMoveMessage.setActive(true);
        magicMoveMessage.setText("undo_times", $"{undos} x");
        EngineUtil.findObject(magicMoveMessage, "card").get<Image>()!.sprite = Resources.texture(ZorvaneGraphicsManager.faceOf(card));
    }

    private void displayNoValidMovesMessage(bool display)
    {
        noValidMovesMessage.setActive(display);
        // a duel is one attempt for both
        find("button_restart").setActive(!activeGame.isDuel);
    }

    public void hideMessages()
    {
        magicMoveMessage.setActive(false);
        noValidMovesMessage.setActive(false);
    }

    private TimedItemHandler add(string name, TimedItem item, string request)
    {
        var handler = new TimedItemHandler(inQueue, boosterPayment);
        handler.initialize(find(name), item);
        // The press changes nothing on the grid itself: ZorvaneMovesSubProcedure turns the request
        // into an undo or hint move, and ignores it when the player is not on turn.
        handler.setAction(() => inQueue.post(GameMovesProcedureMessage.gameButton(request)));
        return handler;
    }

    private void restart()
    {
        // Hidden first, so that the message about the old grid doesn't stay over the new attempt.
        hideMessages();
        missionTable.restart(activeGame.missionId);
    }

    private SceneObject find(string name) => EngineUtil.findObject(section, name);
}
