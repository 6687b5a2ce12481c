/*
 * Gives the client the fixed values for Spades, such as its name, config files, boosters and
 * defaults for sound and background.
 */
using core;
using spades;

namespace client;

public class SpadesGameConfig : GameConfig
{
    public override string name => "Spades";
    public override string configUrl => "config/spades-googleplay-v9.json";
    public override string questUrl => "config/spades-quests-v4.config";
    public override string[] supportedGameTypes => [SpadesModelConfig.TYPE];
    public override string gameVersionName => "sp";
    /// <summary>
    /// Put together anew on each read; the game's own boosters come first, then kick, drinks and
    /// emojis.
    /// </summary>
    public override Booster[] itemsConfig => [.. SpadesItems.ALL, Booster.kick(cap: 2), .. Booster.DRINKS, .. Booster.emojis(cap: 2)];

    public override IntroConfig introConfig => new()
    {
        landscape = "p_spades,quest,duel,race,daily,friend", portraitOffline = "p_spades,daily,quest", portraitOnline = "friend,race,duel",
    };

    public override bool animalsEnabledByDefault => false;
    public override bool musicEnabledByDefault => false;
    public override string defaultBackground => "poker_table";
}
