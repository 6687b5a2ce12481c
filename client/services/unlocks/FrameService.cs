/*
 * Decides which picture frames the player may use, with a few free and the others unlocked for a
 * time through LockedItemsService; the chosen one is kept in UserInfoStorage.
 */
using core;
using engine;

namespace client;

public class FrameService(Timer timer, KeyValueStore store, UserInfoStorage userInfoStorage)
{
    private const string DEFAULT = "1";
    /// <summary>
    /// Seven days, until updatePricing brings another duration.
    /// </summary>
    private const long PERIOD_MS = 604800000;

    public static readonly string[] ALL = [.. Enumerable.Range(1, 23).Select(number => number.ToString())];

    /// <summary>
    /// Must contain DEFAULT, or currentFrame would fall back to a locked frame.
    /// </summary>
    private static readonly string[] free = [DEFAULT, "2", "3", "12", "17", "18"];

    public LockedItemsService items { get; } = new(timer, store, PERIOD_MS, "frame_unlocked_");

    public bool isFrameUnlocked(string frame) => free.Contains(frame) || items.isUnlocked(frame);

    /// <summary>
    /// Reading also writes: a frame whose time has run out is replaced by the default in the store.
    /// </summary>
    public string currentFrame()
    {
        if (!isFrameUnlocked(userInfoStorage.frame))
        {
            userInfoStorage.frame = DEFAULT;
        }
        return userInfoStorage.frame;
    }

    public void updatePricing(PricingManager pricing) => items.updatePricing(pricing.find<UnlockItemPricing>("frame"));

    public void selectFrame(string frame) => userInfoStorage.frame = frame;

    public void setUIFrame(Image image, string frame) => image.sprite = Resources.texture("frames/" + frame);
}
