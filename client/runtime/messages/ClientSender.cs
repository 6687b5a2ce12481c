using core;

namespace client;

/// <summary>Sends to a server: 0 is the one inside the program.</summary>
public class ClientSender(ConnectionWriters connectionWriters, Serializer serializer)
    : DefaultMessageSender(connectionWriters, serializer);
