namespace client;

/// <summary>The pictures of one game's cards.</summary>
public interface GameGraphicsManager
{
    /// <summary>The resource path of a card's face; "b" is a hidden card.</summary>
    string cardTexture(string text);

    string cardBackTexture();

    /// <summary>The resource paths of all faces.</summary>
    IEnumerable<string> faceTextures();
}
