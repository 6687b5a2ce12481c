using core;

namespace client;

/// <summary>The pictures of a game that has one deck and no other looks of it.</summary>
public class DeckGraphics(string game, Action<CardSet> loadCards) : GameGraphicsManager
{
    private readonly string folder = $"game_specific/{game}/cards/";

    public string cardTexture(string text) => text == Card.BLANK ? cardBackTexture() : folder + text.ToLowerInvariant();
    public string cardBackTexture() => folder + "back";

    public IEnumerable<string> faceTextures() => CardSet.of(loadCards).cards().Select(card => cardTexture(card.hash));
}
