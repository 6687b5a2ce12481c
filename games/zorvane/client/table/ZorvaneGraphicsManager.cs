/*
 * Maps a card's text to the path of its picture, and lists the paths of all faces.
 */
using core;
using zorvane;

namespace client;

/// <summary>The pictures of the puzzle's cards; both decks look alike.</summary>
public class ZorvaneGraphicsManager : GameGraphicsManager
{
    private const string FOLDER = "game_specific/zorvane/cards/";

    public string cardTexture(string text) => text == Card.BLANK ? cardBackTexture() : faceOf(text);
    public string cardBackTexture() => FOLDER + "back";

    public IEnumerable<string> faceTextures() =>
        from color in ZorvaneCard.COLORS from number in Enumerable.Range(0, ZorvaneCard.NUMBERS) select faceOf($"0{color}{number}");

    /// <summary>
    /// Drops the first character, whatever it is. That is why faceTextures puts a "0" before color
    /// and number.
    /// </summary>
    public static string faceOf(string card) => FOLDER + card[1..].ToLowerInvariant();
}
