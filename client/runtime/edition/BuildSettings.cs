using System.Text.Json.Serialization;
using core;

namespace client;

/// <summary>Addresses that whoever publishes the program fills in; what is left empty is not offered to players.</summary>
public record BuildSettings
{
    /// <summary>Under which downloaded configurations lie: on the web, or a folder beside the program.</summary>
    public string storageAddress { get; init; } = "";

    /// <summary>Under which the pictures of players lie, in the same two forms.</summary>
    public string imageServerAddress { get; init; } = "";

    /// <summary>The page of each edition in a store, by the name of its game.</summary>
    public Dictionary<string, string> marketUrls { get; init; } = [];

    /// <summary>The page of this edition.</summary>
    [JsonIgnore]
    public string marketUrl { get; init; } = "";

    /// <summary>The mail address for feedback.</summary>
    public string supportMail { get; init; } = "";

    public static BuildSettings load(TextResources resources, string mainGame)
    {
        var settings = ConfigReader.load<BuildSettings>(resources, "configs/build");
        return settings with { marketUrl = settings.marketUrls.GetValueOrDefault(mainGame, "") };
    }
}
