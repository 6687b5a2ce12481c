namespace spades;

/// <summary>The types of what a mission can ask for.</summary>
public static class SpadesObjectives
{
    public const int AVOID_WINNING_HANDS = 650;
    public const int BREAK_THE_SPADES = 651;
    public const int TEAM_WIN_HANDS = 652;
    public const int TEAM_COLLECT_POINTS = 653;
    public const int WIN_HANDS = 654;

    /// <summary>So many tricks within one deal, not fewer and not more.</summary>
    public const int WIN_EXACT_HANDS = 655;

    public const int TEAM_WIN_EXACT_HANDS = 656;
    public const int TAKE_SUIT = 657;
    public const int TEAM_TAKE_SUIT = 658;
    public const int TEAM_BREAK_THE_SPADES = 659;
    public const int TEAM_AVOID_WIN_HANDS = 660;
    public const int COLLECT_POINTS = 661;
    public const int WIN_ROUND = 662;
    public const int TEAM_WIN_ROUND = 663;
}
