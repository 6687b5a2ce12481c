namespace core;

/// <summary>How often the cards of somebody with few wins are improved.</summary>
public class DifficultyConfig
{
    /// <summary>How many recent games count.</summary>
    public int duration { get; set; }

    public int fixImpact { get; set; }
    public int dynImpact { get; set; }
    public int drawImpact { get; set; }

    public int calcDealTries(int difference) => tries(difference, dynImpact);
    public int calcDrawTries(int difference) => tries(difference, drawImpact);

    private int tries(int difference, int impact) => difference <= 0 || duration == 0
        ? 0
        : (int)MathF.Round((float)difference / duration * impact, MidpointRounding.ToEven);
}
