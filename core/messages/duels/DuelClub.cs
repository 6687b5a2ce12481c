namespace core;

/// <summary>Duels for users of some ratings, and what they cost and bring.</summary>
public class DuelClub : Serializable
{
    public const int TYPE = 602;

    public DuelClub() => type = TYPE;

    public int id { get; set; }
    public int nameId { get; set; }
    public string gameType { get; set; } = "";
    public int numPlayers { get; set; }

    /// <summary>Users needed before a duel begins.</summary>
    public int numUsers { get; set; }

    public int ratingFrom { get; set; }
    public int ratingTo { get; set; }
    public int entryFee { get; set; }

    /// <summary>Coins by place.</summary>
    public List<int> rewards { get; set; } = [];

    /// <summary>"solo" or anything else for teams.</summary>
    public string teamMode { get; set; } = "";
}

public class DuelClubSerializer(SerializersPool pool) : RecordSerializer<DuelClub>(DuelClub.TYPE, pool, new Fields<DuelClub>()
    .number(d => d.id, (d, v) => d.id = v)
    .number(d => d.nameId, (d, v) => d.nameId = v)
    .text(d => d.gameType, (d, v) => d.gameType = v)
    .number(d => d.numPlayers, (d, v) => d.numPlayers = v)
    .number(d => d.numUsers, (d, v) => d.numUsers = v)
    .number(d => d.ratingFrom, (d, v) => d.ratingFrom = v)
    .number(d => d.ratingTo, (d, v) => d.ratingTo = v)
    .number(d => d.entryFee, (d, v) => d.entryFee = v)
    .numbers(d => d.rewards)
    .text(d => d.teamMode, (d, v) => d.teamMode = v, optional: true));
