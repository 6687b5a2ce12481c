using core;

namespace client;

public class SepticaGraphicsManager : GameGraphicsManager
{
    private const string FOLDER = "game_specific/septica/cards/";

    public string cardTexture(string text) => text == Card.BLANK ? cardBackTexture() : FOLDER + text.ToLowerInvariant();
    public string cardBackTexture() => FOLDER + "back";
    public IEnumerable<string> faceTextures() => [.. SepticaClientModelUtil.allCards.Select(cardTexture)];
}
