/*
 * Wires up one table per call of createGameController, where each constructor gets the table's own
 * objects passed in and the rest from the container. Model and scheduler are shared by the pieces,
 * so they must be the same instances throughout.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>Builds the client's side of a table: its model, what changes it, and its presentation.</summary>
public class TableCreator<M, V, P>(string gameType, IServiceProvider client) : GameControllerCreator
    where M : ClientModel where V : GuiProcessor where P : ClientGameMoveProcessor
{
    public string gameType { get; } = gameType;

    public GameController createGameController(int serverId, int gameId)
    {
        var services = client.GetRequiredService<GuiProcessorHelper>();
        M model = ActivatorUtilities.CreateInstance<M>(client, serverId, gameId, gameType);
        // The view and guiController share it, so processing() holds back the next message while
        // actions are scheduled here.
        var scheduler = new AnimationScheduler(services.timer);
        var guiController = new GuiController(scheduler);
        V view = ActivatorUtilities.CreateInstance<V>(client, model, guiController, scheduler);
        // addProcessor keeps the first handler of a type, so the view must be built before these
        // general ones.
        _ = new SeatingPresentation(view, guiController);
        _ = new GameFlowPresentation(view, guiController);
        _ = new SocialPresentation(view, guiController);
        _ = new SpyPresentation(view, guiController);
        _ = new RefusalPresentation(view, guiController);
        var id = new ClientGameId(serverId, gameId);
        // Messages that come before this has run wait in guiController's buffer until its first
        // update.
        client.GetRequiredService<MainThreadExecutor>().executeUpdate(() =>
        {
            services.updateScript.registerUpdateListener($"{id}-gui-controller", guiController);
            services.updateScript.registerFixedTickListener($"{id}-card-animations", scheduler);
        });
        return new GameController(model, guiController, ActivatorUtilities.CreateInstance<P>(client, model));
    }
}
