using System.Globalization;
using core;

namespace client;

/// <summary>For lists and pictures with little room.</summary>
public static class ShortNames
{
    /// <summary>Longer names would be too small to read.</summary>
    private const int MOST_LETTERS = 18;

    public static string shortName(this ClientUser user) => new StringInfo(user.name ?? "") is { LengthInTextElements: > MOST_LETTERS } letters
        ? letters.SubstringByTextElements(0, MOST_LETTERS - 1).TrimEnd() + "…"
        : user.name ?? "";
}
