/*
 * Creates a fresh model, scheduler, GUI controller and view for each table, and wires them
 * together. The view and the GUI controller must get the same scheduler, which is later ticked for
 * the card animations.
 */
namespace client;

/// <summary>Builds the client's side of a table: its model, what changes it, and its presentation.</summary>
public class CrazyEightsGameControllerCreator(string gameType, CrazyEightsGraphics graphics, TableServices services, MainThreadExecutor mainThreadExecutor)
    : GameControllerCreator
{
    public string gameType { get; } = gameType;

    public GameController createGameController(int serverId, int gameId)
    {
        var model = new ClientModel(serverId, gameId, gameType);
        var scheduler = new AnimationScheduler(services.timer);
        var guiController = new GuiController(scheduler);
        var view = new CrazyEightsTableView(model, services, guiController, scheduler, graphics);
        // The three presentations are built only for what their constructors do with the view and
        // the GUI controller, so no reference is kept here.
        _ = new SeatingPresentation(view, guiController);
        _ = new GameFlowPresentation(view, guiController);
        _ = new SocialPresentation(view, guiController);
        var id = new ClientGameId(serverId, gameId);
        mainThreadExecutor.executeUpdate(() =>
        {
            // The game id in the key keeps the listeners of different tables apart.
            services.updateScript.registerUpdateListener($"{id}-gui-controller", guiController);
            services.updateScript.registerFixedTickListener($"{id}-card-animations", scheduler);
        });
        return new GameController(model, guiController,
            new CrazyEightsClientMoveProcessors(model, new CrazyEightsClientModelUtil(), services.inQueue));
    }
}
