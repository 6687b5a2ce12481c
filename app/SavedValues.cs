namespace app;

/// <summary>The engine's store in the shape that the game's rules and services ask for.</summary>
public sealed class SavedValues(string folder) : engine.Store(folder), core.KeyValueStore;
