namespace client;

/// <summary>A table as the client names it: 0 is the server inside the program.</summary>
public readonly record struct ClientGameId(int serverId, int gameId);
