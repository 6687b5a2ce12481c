namespace core;

/// <summary>The cards of the first menu, as lists joined by ",".</summary>
public class IntroConfig
{
    public string? landscape { get; set; }
    public string? portraitOffline { get; set; }
    public string? portraitOnline { get; set; }

    public void update(IntroConfig introConfig)
    {
        landscape = introConfig.landscape ?? landscape;
        portraitOffline = introConfig.portraitOffline ?? portraitOffline;
        portraitOnline = introConfig.portraitOnline ?? portraitOnline;
    }
}
