/*
 * Plays the part of an advertisement provider with pictures of the game's own features instead of
 * a network, so loading and consent are answered at once. load hands out a HouseAd, whose show
 * fills the one shared overlay and starts a countdown. When it runs out, finish offers the buttons
 * and reports a reward as earned; close hides the overlay and reports the end. The overlay is
 * built at the first show.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>
/// Advertisements for what the game itself offers, drawn over the whole window. Nothing about the player is used, so he has
/// nothing to agree to.
/// </summary>
public class HouseAds(TimedItems timedItems, PlayableGame mainGame) : AdProvider
{
    private const float INTERSTITIAL_SECONDS = 5;
    private const float REWARD_SECONDS = 10;
    private const float SWAY_DEGREES = 4;
    private const float SWAY_SECONDS = 0.9f;

    private static readonly string[] TOPICS = ["boosters", "pets", "teams", "rooms"];

    /// <summary>As far as the game has them.</summary>
    private readonly string[] topics = [.. TOPICS.Where(topic => topic != "teams" || mainGame.quickGames.Any(game => game.isForTeams))];

    private SceneObject? overlay;
    /// <summary>
    /// Kind and callbacks belong to the advertisement on the screen, and the next show replaces
    /// them.
    /// </summary>
    private AdKind kind;
    private int shownBefore;
    private Action earned = null!;
    private Action ended = null!;

    public bool hasVideos => false;
    public ConsentStatus consentStatus => ConsentStatus.NOT_REQUIRED;
    public void updateConsent(Action<string?> answered) => answered(null);
    public void loadConsentForm(Action<ConsentForm?, string> answered) => answered(null, "there is nothing to agree to");
    public void start(Action completed) => completed();
    public void load(AdKind kind, Action<Ad?, string> answered) => answered(new HouseAd(this, kind), "");

    private class HouseAd(HouseAds ads, AdKind kind) : Ad
    {
        /// <summary>
        /// There is one overlay for all, so nothing can be shown while it is up. Before the first
        /// show it is null, which counts as free.
        /// </summary>
        public bool canShow => ads.overlay?.activeSelf != true;
        public void show(Action earned, Action ended) => ads.show(kind, earned, ended);
    }

    private void show(AdKind shown, Action whenEarned, Action whenEnded)
    {
        overlay ??= build();
        (kind, earned, ended) = (shown, whenEarned, whenEnded);
        // Both kinds take their topics from the same turn: with all four, the fifth advertisement
        // shows boosters again.
        string topic = topics[shownBefore++ % topics.Length];
        // Goes through TOPICS rather than topics, so that the picture of teams is hidden too when
        // the game has none.
        foreach (string other in TOPICS)
        {
            find(other).setActive(other == topic);
        }
        overlay.setText("message", Loc.t("advertisement." + topic));
        overlay.setText("button_done", Loc.t(shown == AdKind.REWARD ? "common.done" : "common.resume"));
        find("button_done").setActive(false);
        // whoever leaves a rewarded one early gets nothing for it
        find("button_close").setActive(shown == AdKind.REWARD);
        find("countdown").setActive(true);
        overlay.setActive(true);
        Tweens.cancel(overlay);
        float seconds = shown == AdKind.REWARD ? REWARD_SECONDS : INTERSTITIAL_SECONDS;
        // Tied to the overlay, so that the cancel in close stops the countdown as well.
        Tweens.value(seconds, 0, seconds, left => showTimeLeft(left, seconds), overlay).onComplete(finish);
        sway(find(topic), 1);
    }

    private SceneObject build()
    {
        SceneObject built = EngineUtil.findInMenu("advertisement");
        foreach (string button in new[] { "button_close", "button_done" })
        {
            EngineUtil.findObject(built, button).onClick(close);
        }
        foreach ((int place, SceneObject picture) in EngineUtil.findObject(built, "boosters").children.Index())
        {
            // Places beyond the number of items sold get null and are hidden.
            TimedItem? item = timedItems.sold.ElementAtOrDefault(place);
            picture.setActive(item != null);
            picture.get<Image>()!.sprite = item == null ? null : Resources.texture(item.imageResource);
        }
        return built;
    }

    private void showTimeLeft(float left, float all)
    {
        // Rounded up, so 4.2 seconds are shown as 5, and 0 appears only at the very end.
        overlay!.setText("seconds", $"{Math.Ceiling(left)}");
        find("ring").get<Image>()!.fillAmount = left / all;
    }

    private void sway(SceneObject picture, int side)
    {
        // Each swing starts the next one to the other side, from 4 to -4 degrees and back. The
        // chain ends by itself once the overlay is closed or another topic has replaced the
        // picture.
        if (overlay!.activeSelf && picture.activeSelf)
        {
            Tweens.cancel(picture);
            Tweens.rotateLocal(picture, new Vector3(0, 0, side * SWAY_DEGREES), SWAY_SECONDS).ease(Ease.inOutSine)
                .onComplete(() => sway(picture, -side));
        }
    }

    private void finish()
    {
        find("countdown").setActive(false);
        find("button_close").setActive(true);
        find("button_done").setActive(true);
        if (kind == AdKind.REWARD)
        {
            earned();
        }
    }

    private void close()
    {
        // Both buttons lead here; a further press on a hidden overlay must not report the end
        // twice.
        if (overlay!.activeSelf)
        {
            Tweens.cancel(overlay);
            // Hidden before the callback runs, so canShow is true again for whoever reacts to the
            // end.
            overlay.setActive(false);
            ended();
        }
    }

    private SceneObject find(string name) => EngineUtil.findObject(overlay, name);
}
