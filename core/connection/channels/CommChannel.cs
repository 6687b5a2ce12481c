namespace core;

/// <summary>One end of a two-way pipe of bytes. Nothing here waits for long.</summary>
public interface CommChannel
{
    /// <summary>Called, on any thread, when there may be something to read; a channel that can't tell never calls.</summary>
    Action? readable { set; }

    /// <summary>Takes all or nothing. A channel that breaks in the middle of a text takes nothing more.</summary>
    void writeBytes(byte[] bytes);

    /// <summary>Copies what is there now and gives its length; 0 for nothing yet, -1 for the end of the stream.</summary>
    int readBytes(byte[] bytes);

    /// <summary>Throws a <see cref="NotConnectedException"/> when the channel can't be used any more.</summary>
    void checkIfConnected();

    void disconnect();
}
