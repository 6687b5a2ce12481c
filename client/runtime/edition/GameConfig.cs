using core;
using engine;

namespace client;

/// <summary>What one edition of the program is.</summary>
public abstract class GameConfig
{
    /// <summary>What players call it: the title of its window.</summary>
    public abstract string name { get; }

    // under the address that the build names for downloads
    public abstract string configUrl { get; }
    public abstract string questUrl { get; }
    public string pricingUrl => $"config/{mainGame}-pricing-v1.config";
    public string notificationsUrl => $"config/{mainGame}-notification-v1.config";
    public string notificationsTranslationsUrl => "config/notifications_translations.txt";

    /// <summary>The name by which files and servers know it.</summary>
    public string mainGame => supportedGameTypes[0];

    public abstract string[] supportedGameTypes { get; }

    /// <summary>Begins the version text that servers get.</summary>
    public abstract string gameVersionName { get; }

    /// <summary>What grows back, is sold and can be given away, in the order in which it is offered as a present.</summary>
    public abstract Booster[] itemsConfig { get; }

    /// <summary>The cards of the first menu before any configuration says otherwise.</summary>
    public abstract IntroConfig introConfig { get; }

    /// <summary>Its players find each other again: the list of friends, and the wish to become one.</summary>
    public virtual bool friendsSupported => false;

    /// <summary>The other editions point to it.</summary>
    public virtual bool availableForDownload => true;

    /// <summary>The places that carry a "new" badge after an update.</summary>
    public virtual string[] newInThisVersion => [];

    public virtual string copyrightYear => "2014";

    // what a new player finds
    public virtual bool animalsEnabledByDefault => true;
    public virtual bool musicEnabledByDefault => true;
    public virtual string defaultBackground => "tropical";

    public string version() => $"{gameVersionName}_googleplay_{Application.version}";
}
