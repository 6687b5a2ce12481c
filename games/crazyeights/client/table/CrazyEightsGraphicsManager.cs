using core;
using crazyeights;

namespace client;

/// <summary>The pictures of the cards, in the set that the player chose.</summary>
public class CrazyEightsGraphicsManager(KeyValueStore store) : GameGraphicsManager
{
    /// <summary>In the order in which they are offered.</summary>
    public static readonly string[] CARD_SETS = ["set0", "set1"];

    private readonly CachedStorageItem<string> cardsSet = new(store, "crazy_eights_cards_set", CARD_SETS[0]);

    public string currentCardSet() => cardsSet.value;
    public void setCardSet(string value) => cardsSet.value = value;

    /// <summary>Without the deck's digit: both decks look alike.</summary>
    public string cardTexture(string text) => text == Card.BLANK ? cardBackTexture() : path(text[1..].ToLowerInvariant());

    public string cardBackTexture() => path("back");

    public IEnumerable<string> faceTextures() =>
        from color in CrazyEightsCard.STRING_COLORS
        from number in Enumerable.Range(1, CrazyEightsCard.WILD_COLOR_NUMBER)
        select path(color.ToLowerInvariant() + number);

    /// <summary>What a set looks like, for its choice.</summary>
    public static (string back, string face) backAndFace(string set) => (path(set, "back"), path(set, "r8"));

    private string path(string picture) => path(cardsSet.value, picture);
    private static string path(string set, string picture) => $"game_specific/crazy_eights/cards/{set}/{picture}";
}
