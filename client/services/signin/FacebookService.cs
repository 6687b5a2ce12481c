/*
 * Takes a signed-in player's name and picture into UserInfoStorage, by way of an optional
 * FacebookClient. boot registers the picture kept from an earlier sign-in, then starts the client.
 * login fetches name and picture on background threads and hands them back to the main thread,
 * where takeName and takePicture keep them and post a message to refresh the user info. Both boot
 * and login also post a SyncMsg with localTrigger set, which makes SyncMsgProcessor send the
 * profile.
 */
using core;
using engine;

namespace client;

/// <summary>Lets the player take over name and picture of his account, in builds that bring a client for it. Main thread only.</summary>
public class FacebookService(
    KeyValueStore store, UserInfoStorage userInfoStorage, InQueue inQueue, Config config, BackgroundThreadExecutor backgroundThreadExecutor,
    MainThreadExecutor mainThreadExecutor, UserConversionEvents userConversionEvents, FacebookClient? client = null)
{
    /// <summary>
    /// Marks an avatar name as a picture from this network: takePicture puts it before the user id,
    /// showStoredPicture looks for it, and AvatarService counts such avatars as unlocked.
    /// </summary>
    public const string PICTURE = "facebook_";
    private const float SYNC_SECONDS = 5;
    private const string STORED_PICTURE = "facebook_picture_texture";

    private static readonly Logger logger = new("FacebookService");

    private readonly CachedStorageItem<string> usernameItem = new(store, "facebook_username", UserInfoStorage.FIRST_NAME);

    /// <summary>Without it no menu shows a way to sign in.</summary>
    public bool isOffered => client != null && config.clientConfig.facebookEnabled;

    /// <summary>
    /// Without a client the left side is null, which compares as false.
    /// </summary>
    public bool isLoggedIn => client?.isLoggedIn == true;
    public string username => usernameItem.value;
    public string facebookUserId => client?.userId ?? "";

    public void boot()
    {
        if (isOffered)
        {
            showStoredPicture();
            client!.initialize(works =>
            {
                if (works)
                {
                    inQueue.post(GameMovesProcedureMessage.updateMenus());
                    // The player may still be signed in from an earlier run, so a sync is asked
                    // for here too; SyncMsgProcessor drops it if nobody is.
                    Tweens.delayedCall(SYNC_SECONDS, () => inQueue.post(new SyncMsg { localTrigger = true }));
                }
                else
                {
                    logger.w("Failed to Initialize the Facebook SDK");
                }
            });
        }
    }

    public void login(Action<bool> callback)
    {
        try
        {
            client!.login(signedIn =>
            {
                // Runs before name and picture are loaded, so the caller can't count on them yet.
                callback(signedIn);
                if (signedIn)
                {
                    userConversionEvents.triggerEvent("facebook_connect");
                    inQueue.post(new SyncMsg { localTrigger = true });
                    loadInBackground("name", client.loadFirstName, takeName);
                    loadInBackground("image", () => client.loadPicture(client.userId), takePicture);
                }
                else
                {
                    logger.w("User cancelled login");
                }
            });
        }
        catch (Exception exception)
        {
            logger.w($"the login can't start: {exception.Message}");
            callback(false);
        }
    }

    public void logout() => client?.logout();

    /// <summary>The picture of any player of that network; for background threads.</summary>
    public byte[] loadProfilePicture(string userId) =>
        client?.loadPicture(userId) ?? throw new IOException("this program has no access to that network");

    private void takeName(string name)
    {
        usernameItem.value = name;
        userInfoStorage.adoptName(name);
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
    }

    private void takePicture(byte[] picture)
    {
        string name = PICTURE + client!.userId;
        // Picture and avatar change only if the bytes are accepted; otherwise the previous avatar
        // stays.
        if (ReceivedPictures.add(name, picture))
        {
            store.setString(STORED_PICTURE, Convert.ToBase64String(picture));
            userInfoStorage.avatar = name;
            inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        }
    }

    /// <summary>The player sees himself without a network too.</summary>
    private void showStoredPicture()
    {
        // The avatar is checked first, so a player who has since chosen another one doesn't cause
        // the stored picture to be decoded.
        if (userInfoStorage.avatar.StartsWith(PICTURE) && store.read(STORED_PICTURE, Convert.FromBase64String) is { } picture)
        {
            ReceivedPictures.add(userInfoStorage.avatar, picture);
        }
    }

    /// <summary>
    /// Name and picture go through here separately, so one that fails to load is logged and doesn't
    /// hold up the other.
    /// </summary>
    private void loadInBackground<T>(string what, Func<T> load, Action<T> take) => backgroundThreadExecutor.execute(() =>
    {
        try
        {
            T loaded = load();
            mainThreadExecutor.executeUpdate(() => take(loaded));
        }
        catch (Exception exception)
        {
            logger.w($"Problem loading facebook {what}: {exception.Message}");
        }
    });
}
