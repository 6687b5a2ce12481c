using core;

namespace client;

/// <summary>Keeps who signed in with the machine's own account, in builds that bring a client for it. Main thread only.</summary>
public class AppleService(KeyValueStore store, UserInfoStorage userInfoStorage, InQueue inQueue, AppleClient? client = null)
{
    private static readonly Logger logger = new("AppleService");

    private readonly CachedStorageItem<string> userIdItem = new(store, "apple_userid", "");
    private readonly CachedStorageItem<string> userNameItem = new(store, "apple_username", "");

    /// <summary>Without it no menu shows a way to sign in.</summary>
    public bool isOffered => client != null;

    public bool isLoggedIn => userIdItem.value.Length > 0;
    public string appleUserId => userIdItem.value;
    public string appleUsername => userNameItem.value;

    public void initialize()
    {
        if (client == null)
        {
            return;
        }
        client.revoked = logout;
        if (isLoggedIn)
        {
            client.isStillValid(appleUserId, valid =>
            {
                if (!valid)
                {
                    logout();
                }
            });
        }
    }

    /// <summary>A failure leaves everything as it was.</summary>
    public void login(Action callback) => client!.login(
        credential =>
        {
            userIdItem.value = credential.userId;
            if (credential.name is { Length: > 0 } name)
            {
                userNameItem.value = name;
                userInfoStorage.adoptName(name);
            }
            updateMenus();
            inQueue.post(new SyncMsg { localTrigger = true });
            callback();
        },
        error => logger.w($"Apple login problem:{error}"));

    public void logout()
    {
        userIdItem.value = "";
        updateMenus();
    }

    private void updateMenus() => inQueue.post(GameMovesProcedureMessage.updateMenus());
}
