namespace engine;

/// <summary>How the chosen language is read. Texts, alignments and rows follow it; what code places stays where it is.</summary>
public static class TextDirection
{
    private static readonly string[] RIGHT_TO_LEFT = ["ar", "fa", "he", "ur"];

    private static string culture = "en";

    /// <summary>The culture's code, such as "en", "ar" or "ko".</summary>
    public static string language
    {
        get => culture;
        set
        {
            culture = value;
            isRightToLeft = RIGHT_TO_LEFT.Contains(value.Split('-')[0]);
            Canvas.layoutIsCurrent = false;
        }
    }

    public static bool isRightToLeft { get; private set; }
}
