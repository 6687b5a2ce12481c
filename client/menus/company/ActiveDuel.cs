using core;

namespace client;

/// <summary>The duel that the player has entered last.</summary>
public class ActiveDuel
{
    public DuelClub? club { get; set; }

    /// <summary>By their places in the duel, as far as they are found.</summary>
    public IReadOnlyList<ClientUser> users { get; set; } = [];
}
