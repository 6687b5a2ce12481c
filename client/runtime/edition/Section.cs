namespace client;

/// <summary>A part of the game to which a card of the start screen leads: one row for everybody who must know of it.</summary>
/// <param name="name">What <see cref="ActiveGame.activeSection"/> says.</param>
/// <param name="card">The card's object, and the section's name in configurations and in what a server tells of friends.</param>
/// <param name="text">Key of what stands on the card.</param>
/// <param name="menu">Opens first.</param>
/// <param name="link">What stands behind the question mark of a link that leads there.</param>
/// <param name="needsServer">Not offered without a remote server.</param>
/// <param name="isPlayedThere">At tables of that server, from which the player returns to this menu.</param>
public record Section(string name, string card, string text, string menu, string? link = null, bool needsServer = false, bool isPlayedThere = false)
{
    /// <summary>In the order in which the start screen shows them unless it is told otherwise.</summary>
    public static readonly Section[] ALL =
    [
        new("quest", "quest", "intro.cards.quests", "quest_list", "openQuest"),
        new("daily_missions", "daily", "intro.cards.daily_missions", "quest_road", "openDailyMissions"),
        new("race", "race", "race.title", "race_road", "openSpecialEvent", needsServer: true),
        new("with_friends", "friend", "intro.cards.friends", "with_friends_menu", needsServer: true, isPlayedThere: true),
        new("multiplayer", "multi", "intro.cards.multiplayer", "multiplayer", "openMultiplayer", needsServer: true, isPlayedThere: true),
        new("tournament", "tour", "intro.cards.tournaments", "tournaments", "openTournaments", needsServer: true, isPlayedThere: true),
        new("duel", "duel", "duel.title", "duel", "openCompetition", needsServer: true, isPlayedThere: true),
    ];

    public static Section ofCard(string card) => Array.Find(ALL, section => section.card == card)!;
}
