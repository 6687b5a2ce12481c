namespace client;

/// <summary>Builds the client's side of a table of one game type.</summary>
public interface GameControllerCreator
{
    string gameType { get; }

    GameController createGameController(int serverId, int gameId);
}
