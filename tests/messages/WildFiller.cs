/*
 * Replaces the orderly values of RecordFiller with random picks from pools of awkward numbers and
 * texts. The inherited fill still walks the record and calls value for each field; types without a
 * case here fall through to the base, which creates a record and fills it, so its fields are drawn
 * here again. The caller's Random makes a run repeatable.
 */
using System.Collections.Immutable;
using core;
using crazyeights;

namespace tests;

/// <summary>Fills records with whatever a hostile peer could think of: other ids, impossible numbers, endless names.</summary>
public class WildFiller(Random random, params string[] knownTexts) : RecordFiller
{
    /// <summary>
    /// Lists get 0 to 5 items. The same number sets the odds for the card types below: five times
    /// in six the CrazyEights subclass is created, otherwise the plain type.
    /// </summary>
    private const int FEW = 6;

    private static readonly int[] NUMBERS = [int.MinValue, -2, -1, 0, 0, 1, 1, 2, 3, 4, 5, 7, 8, 100, 100000, int.MaxValue];

    private static readonly string[] TEXTS =
    [
        "", "b", "x", "0R7", "1B12", "0C1", "R", "player_cards0", "player_cards3", "deal_cards", "bottom_cards", "crazy_eights", "crazy_2vs2", "solo",
        "url_http___//127.0.0.1", "avatar_2", "../../x", "{0}{1}", "<b>", "مريم العذراء", new string('W', 3000), string.Concat(Enumerable.Repeat("مرحبا ", 500)), "a\nb\0c",
    ];

    /// <summary>
    /// A third of the longs lie at the very top of the range. The others are multiplied as long, so
    /// even int.MaxValue times 999 does not overflow.
    /// </summary>
    protected override object value(Type type, object? old) =>
        type == typeof(bool) ? random.Next(2) == 0
        : type == typeof(string) ? text()
        : type == typeof(int) ? number()
        : type == typeof(long) ? random.Next(3) == 0 ? long.MaxValue - random.Next(2) : (long)number() * random.Next(1000)
        : type == typeof(float) ? number() / 10f
        : type == typeof(int[]) ? Enumerable.Range(0, random.Next(FEW)).Select(_ => number()).ToArray()
        : type == typeof(List<string>) ? Enumerable.Range(0, random.Next(FEW)).Select(_ => text()).ToList()
        : type == typeof(ImmutableArray<string>) ? Enumerable.Range(0, random.Next(FEW)).Select(_ => text()).ToImmutableArray()
        : type == typeof(CrazyEightsCard) ? new CrazyEightsCard(random.Next(2), random.Next(17), "RS"[random.Next(2)..][..1])
        : type == typeof(CardStatus) && random.Next(FEW) > 0 ? fill(new CrazyEightsStatus())
        : type == typeof(CardModelResult) && random.Next(FEW) > 0 ? fill(new CrazyEightsModelResult())
        : type == typeof(CardSettings) && random.Next(FEW) > 0 ? fill(new CrazyEightsSettings())
        : base.value(type, old);

    private int number() => NUMBERS[random.Next(NUMBERS.Length)];

    /// <summary>
    /// One draw covers both pools, so each text is equally likely however many known texts are
    /// passed in.
    /// </summary>
    private string text() => random.Next(TEXTS.Length + knownTexts.Length) is var chosen && chosen < TEXTS.Length ? TEXTS[chosen] : knownTexts[chosen - TEXTS.Length];
}
