namespace client;

/// <summary>Opens, takes up and ends the connection to the remote server, one after the other. It may wait for sockets.</summary>
public class OnlineConnectionThread() : BackgroundThreadExecutor(1, "online-connection-");
