/*
 * Turns JSON text, given directly or loaded as a named resource, into configuration objects. The
 * load methods fetch the text and pass it to parse, adding the resource name to a JSON error.
 */
using System.Text.Json;

namespace core;

/// <summary>Reads a configuration; unknown keys are ignored, missing ones keep their defaults. A bad text is a <see cref="JsonException"/>.</summary>
public static class ConfigReader
{
    /// <summary>
    /// Null annotations are enforced, so an explicit null for a property such as generalConfig
    /// fails here and not later at its first use.
    /// </summary>
    private static readonly JsonSerializerOptions OPTIONS = new()
    {
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, RespectNullableAnnotations = true,
    };

    public static Config load(TextResources resources, string name) => load<Config>(resources, name);

    public static T load<T>(TextResources resources, string name) where T : class
    {
        string text = resources.load(name) ?? throw new FileNotFoundException($"the resource '{name}' is missing");
        try
        {
            return parse<T>(text);
        }
        catch (JsonException mistake)
        {
            throw new JsonException($"in '{name}': {mistake.Message}", mistake);
        }
    }

    public static Config parse(string json) => parse<Config>(json);

    /// <summary>
    /// The JSON text null is valid and deserializes to null, hence the exception.
    /// </summary>
    public static T parse<T>(string json) =>
        JsonSerializer.Deserialize<T>(json, OPTIONS) ?? throw new JsonException("the configuration is empty");
}
