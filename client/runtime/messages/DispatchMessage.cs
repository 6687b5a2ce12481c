using core;

namespace client;

public record DispatchMessage(Message msg, int senderId, long timestamp) : IComparable<DispatchMessage>
{
    public int CompareTo(DispatchMessage? other) => timestamp.CompareTo(other?.timestamp ?? 0);
}
