namespace core;

/// <summary>One game as servers know it: its types, records, tables and missions. Each game's folder has one.</summary>
public abstract class GameRules
{
    /// <summary>They share their daily missions; the first one decides who makes them.</summary>
    public abstract IReadOnlyList<CardModelConfig> gameTypes { get; }

    /// <summary>Those for which the server always keeps tables open to everybody.</summary>
    public virtual IReadOnlyList<CardModelConfig> lobbyTypes => [];

    public abstract void registerMessages(SerializersPool pool);

    public virtual void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory) { }

    public abstract ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, Timer timer);
}
