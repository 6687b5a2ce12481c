using System.Globalization;

namespace client;

/// <summary>How often a network is asked, compared with the others.</summary>
public record NetworkDistribution(string name, int distribution)
{
    /// <summary>From two lists joined by ",". Too few weights are a mistake; no names mean no networks.</summary>
    public static NetworkDistribution[] parse(string? names, string? weights)
    {
        if (string.IsNullOrEmpty(names))
        {
            return [];
        }
        string[] numbers = (weights ?? "").Split(',');
        return [.. names.Split(',').Select((name, i) => i < numbers.Length
            ? new NetworkDistribution(name, int.Parse(numbers[i], CultureInfo.InvariantCulture))
            : throw new FormatException($"the network '{name}' has no weight"))];
    }

    /// <param name="chance">From 0 to 1.</param>
    public static NetworkDistribution? choose(IReadOnlyList<NetworkDistribution> networks, double chance)
    {
        double wanted = chance * networks.Sum(network => network.distribution);
        int sum = 0;
        return networks.FirstOrDefault(network => wanted <= (sum += network.distribution)) ?? networks.FirstOrDefault();
    }
}
