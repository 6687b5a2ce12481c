using core;

namespace client;

/// <summary>
/// The hands that the player has looked at: he can't bid blind with them any more, not even after a restart. Any thread.
/// </summary>
public class SeenHands(KeyValueStore store)
{
    /// <summary>One for each table of his own: in pairs and alone.</summary>
    private const int KEPT = 2;

    private const char BETWEEN = ';';

    private readonly CachedStorageItem<string> stored = new(store, "spades_seen_hands", "");

    private string[] hands => stored.value.Split(BETWEEN, StringSplitOptions.RemoveEmptyEntries);

    public bool contains(IEnumerable<string> hand) => hands.Contains(textOf(hand));

    public void add(IEnumerable<string> hand)
    {
        if (!contains(hand))
        {
            stored.value = string.Join(BETWEEN, hands.Prepend(textOf(hand)).Take(KEPT));
        }
    }

    private static string textOf(IEnumerable<string> hand) => string.Join(',', hand.Order(StringComparer.Ordinal));
}
