namespace client;

/// <summary>The sign-in that comes with the machine's own account. Its answers arrive on the main thread.</summary>
public interface AppleClient
{
    /// <summary>Called when the player has taken his permission back.</summary>
    Action? revoked { set; }

    /// <summary>The name may be missing: it is told only at the first time.</summary>
    void login(Action<(string userId, string? name)> signedIn, Action<string> failed);

    /// <summary>False only when the permission was taken back or is not known.</summary>
    void isStillValid(string userId, Action<bool> answered);
}
