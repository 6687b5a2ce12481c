namespace core;

/// <summary>Names by which tables of a special kind are known.</summary>
public static class TableNames
{
    public const string MISSION = "__mission__";
    public const string RACE = "__race__";

    /// <summary>A table that is there for everybody, today and tomorrow.</summary>
    public static bool isOrdinary(string name) =>
        !name.Contains(MISSION) && !name.Contains(RACE) && !name.Contains(GameInfo.INTRO_MARK);
}
