namespace client;

/// <summary>The sign-in with an account of that network, as its maker offers it to programs.</summary>
public interface FacebookClient
{
    bool isLoggedIn { get; }

    /// <summary>Of who is signed in, else empty.</summary>
    string userId { get; }

    /// <summary>Tells on the main thread whether it works.</summary>
    void initialize(Action<bool> answered);

    /// <summary>Tells on the main thread whether the player signed in. It may also throw at once.</summary>
    void login(Action<bool> answered);

    void logout();

    /// <summary>Of who is signed in. Waits for the network; throws without an answer.</summary>
    string loadFirstName();

    /// <summary>The bytes of a picture file. Waits for the network; throws without an answer.</summary>
    byte[] loadPicture(string userId);
}
