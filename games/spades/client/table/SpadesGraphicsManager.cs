using core;
using spades;

namespace client;

public class SpadesGraphicsManager : GameGraphicsManager
{
    private const string FOLDER = "game_specific/spades/cards/";

    public string cardTexture(string text) => text == Card.BLANK ? cardBackTexture() : FOLDER + text.ToLowerInvariant();
    public string cardBackTexture() => FOLDER + "back";

    public IEnumerable<string> faceTextures()
    {
        var deck = new CardSet();
        SpadesModelUtil.loadCards(deck);
        return [.. deck.cards().Select(card => cardTexture(card.hash))];
    }
}
