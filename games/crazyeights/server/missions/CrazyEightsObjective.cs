using static crazyeights.ObjectiveKind;

namespace crazyeights;

/// <summary>
/// One type of objective: what it asks for and, where daily missions use it, how much at least and at most, and from
/// which difficulty on they leave it out.
/// </summary>
public record CrazyEightsObjective(int type, ObjectiveKind kind, int least = 0, int most = 0, float tooDifficult = 1.1f)
{
    public static readonly CrazyEightsObjective[] CRAZY_EIGHTS =
    [
        new(100, Win, 1, 2),
        new(101, ColorCards, 2, 8),
        new(102, ChangeColor, 2, 12),
        new(103, ChangeDirection),
        new(104, Skip, 2, 10),
        new(105, CollectPoints, 10, 200),
        new(106, WildCards),
        new(107, AttackCards, 2, 17),
        new(108, ChangeColorExact),
        new(109, CollectLessThanPoints),
        new(110, ChangeColorLessThan),
    ];

    public static readonly CrazyEightsObjective[] CRAZY_2VS2 =
    [
        new(200, Win, 1, 2),
        new(201, ColorCards, 2, 15, 0.9f),
        new(202, ChangeColor, 2, 18, 0.8f),
        new(203, ChangeDirection),
        new(204, Skip, 3, 12),
        new(205, CollectPoints, 20, 200),
        new(206, WildCards),
        new(207, AttackCards, 2, 25),
        new(208, CollectLessThanPoints),
        new(209, ChangeColorLessThan),
    ];

    public bool isDaily => most > 0;

    /// <summary>Null for an objective of another game.</summary>
    public static ObjectiveKind? kindOf(int type) =>
        (Array.Find(CRAZY_EIGHTS, row => row.type == type) ?? Array.Find(CRAZY_2VS2, row => row.type == type))?.kind;
}
