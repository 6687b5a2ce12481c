namespace client;

/// <summary>How many of each booster grow back.</summary>
public record ItemsConfig(
    int maxNumSpy, int maxNumShield, int maxNumKick, int maxNumSuperWildDrawTwo, int maxNumSuperWildColor, int maxDraw5,
    int maxNumEmoji);
