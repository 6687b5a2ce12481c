/*
 * Cuts a version text at its first and last underscore and answers text of another shape with
 * UNKNOWN instead of throwing.
 */
using System.Globalization;

namespace core;

/// <summary>An application version text: game, "_", market, "_", major.minor.patch.</summary>
public record GameVersion(string game, string market, int majorVersion, int minorVersion, int patchVersion)
{
    private static readonly GameVersion UNKNOWN = new("", "unknown", 0, 0, 0);

    public static GameVersion from(string text)
    {
        int last = text.LastIndexOf('_');
        int first = text.IndexOf('_');
        string[] numbers = text[(last + 1)..].Split('.');
        // Equal positions mean one underscore or none (both -1). Number parts after the third are
        // ignored.
        if (first == last || numbers.Length < 3)
        {
            return UNKNOWN;
        }
        int[] parsed = new int[3];
        for (int i = 0; i < 3; i++)
        {
            // NumberStyles.None takes digits only, so signs and spaces also lead to UNKNOWN.
            if (!int.TryParse(numbers[i], NumberStyles.None, CultureInfo.InvariantCulture, out parsed[i]))
            {
                return UNKNOWN;
            }
        }
        // The market may itself contain underscores: "a_b_c_1.2.3" gives game "a" and market
        // "b_c".
        return new GameVersion(text[..first], text[(first + 1)..last], parsed[0], parsed[1], parsed[2]);
    }

    public string version() => FormattableString.Invariant($"{majorVersion}.{minorVersion}.{patchVersion}");
}
