namespace client;

/// <summary>Who brings advertisements. Answers may come on any thread.</summary>
public interface AdProvider
{
    /// <summary>Only for a film is a prize held back until the player has seen it.</summary>
    bool hasVideos => true;

    /// <summary>Kept from one start of the program to the next.</summary>
    ConsentStatus consentStatus { get; }

    /// <summary>Finds out whether the player has to agree; answers with a problem or null.</summary>
    void updateConsent(Action<string?> answered);

    /// <summary>Answers with the form or a problem.</summary>
    void loadConsentForm(Action<ConsentForm?, string> answered);

    void start(Action completed);

    /// <summary>Answers with the advertisement or a problem.</summary>
    void load(AdKind kind, Action<Ad?, string> answered);
}

public enum AdKind { INTERSTITIAL, REWARD }

public enum ConsentStatus { UNKNOWN, REQUIRED, NOT_REQUIRED, OBTAINED }

public interface ConsentForm
{
    /// <summary>Answers with a problem or null when the player has left it.</summary>
    void show(Action<string?> dismissed);
}

/// <summary>One advertisement, to be shown once.</summary>
public interface Ad
{
    bool canShow { get; }

    /// <param name="earned">The player has seen enough of one that is rewarded.</param>
    /// <param name="ended">It was closed, or could not be shown.</param>
    void show(Action earned, Action ended);
}
