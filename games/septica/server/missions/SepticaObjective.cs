namespace septica;

public enum ObjectiveKind
{
    WinPoints,
    WinGames,
    PlayDraw,
    AvoidWinningPoints,
    TakeHands,
    WinExactPoints,
}

/// <summary>One type of objective: how much daily missions ask for, and from which difficulty on they leave it out.</summary>
public record SepticaObjective(int type, ObjectiveKind kind, int least, int most, double tooDifficult = 1.1)
{
    public static readonly SepticaObjective[] ALL =
    [
        new(750, ObjectiveKind.WinPoints, 10, 50),
        new(751, ObjectiveKind.WinGames, 1, 10),
        new(752, ObjectiveKind.PlayDraw, 1, 6),
        new(753, ObjectiveKind.AvoidWinningPoints, 8, 70),
        new(754, ObjectiveKind.TakeHands, 3, 50),
        new(755, ObjectiveKind.WinExactPoints, 0, 8, 0.8),
    ];
}
