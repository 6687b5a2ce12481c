namespace core;

/// <summary>A channel, a frame or a lock failed.</summary>
public class CommunicationException(string message, Exception? cause = null) : Exception(message, cause);

/// <summary>The channel is closed.</summary>
public class NotConnectedException(string message) : CommunicationException(message);

/// <summary>The peer said goodbye, or it has been away for too long.</summary>
public class DisconnectedException(Exception? cause = null) : Exception("The connection has ended", cause);

/// <summary>The first failure of a connection that may still come back.</summary>
public class InitialDisconnectException(Exception? cause = null) : Exception("The connection broke", cause);
