namespace core;

/// <summary>One game as servers know it: its types, records, tables and missions. Each game's folder has one.</summary>
public abstract class GameRules
{
    public abstract IReadOnlyList<CardModelConfig> gameTypes { get; }

    public abstract void registerMessages(SerializersPool pool);

    public virtual void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory) { }

    public abstract ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, Timer timer);
}
