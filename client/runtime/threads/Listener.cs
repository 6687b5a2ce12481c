namespace client;

/// <summary>
/// A part of the client that the <see cref="UpdateScript"/> calls: for everything whose interface it has, under one key,
/// unless its fixed ticks have another.
/// </summary>
public record Listener(string key, object part, string? fixedTickKey = null);
