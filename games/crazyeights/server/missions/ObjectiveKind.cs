namespace crazyeights;

/// <summary>What a mission can ask for.</summary>
public enum ObjectiveKind
{
    Win,
    ColorCards,
    ChangeColor,
    ChangeDirection,
    Skip,
    CollectPoints,
    WildCards,
    AttackCards,

    /// <summary>So many changes of the colour within one game, not fewer and not more.</summary>
    ChangeColorExact,
    CollectLessThanPoints,
    ChangeColorLessThan,
}
