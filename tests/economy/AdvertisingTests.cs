/*
 * Drives the advertisement manager through rewards, consent, pauses between games and the choice
 * of a network, with no real network behind it. The constructor puts a fake provider in place of
 * the real one, and each scene test calls start(), which initialises the manager and lets queued
 * work run. The tests then steer the fake through its properties and fire the callbacks kept in
 * its list of shown ads. After every step that may queue work, settle() has to run before the
 * outcome is checked.
 */
using client;
using engine;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

/// <summary>Advertisements from a provider that answers as the test wants.</summary>
[Collection("scene")]
public sealed class AdvertisingTests : IDisposable
{
    private readonly ForcedAds ads = new();
    private readonly ClientServices player;

    public AdvertisingTests() => player = new ClientServices(replace: services => services.AddSingleton<AdProvider>(ads));

    public void Dispose()
    {
        // Tweens are static, so those still pending would otherwise run on into the next test.
        Tweens.cancelAll();
        player.Dispose();
    }

    private AdManager manager => player.get<AdManager>();

    [Fact]
    public void onlyWhoHasSeenEnoughIsRewardedAndOnlyOnce()
    {
        int rewards = 0;
        start();
        manager.showReward(() => rewards++);
        manager.showReward(() => rewards++);
        // Single() also proves that the second request was ignored while the first ad was showing.
        // Ending without earned() must bring no reward.
        ads.shown.Single().ended();
        settle();
        Assert.Equal(0, rewards);

        manager.showReward(() => rewards++);
        ads.shown[^1].earned();
        // A provider may report the reward twice; the counter must still stop at 1.
        ads.shown[^1].earned();
        ads.shown[^1].ended();
        settle();
        Assert.Equal((1, 2, true), (rewards, ads.shown.Count, manager.isRewardAvailable()));
    }

    /// <summary>They earn extra coins, but a prize doesn't wait for them.</summary>
    [Fact]
    public void stillPicturesAreNoVideos()
    {
        ads.hasVideos = false;
        start();
        Assert.Equal((true, false), (manager.isRewardAvailable(), manager.isVideoAvailable()));
        // Changed after loading and without another settle(), so the manager has to ask the
        // provider at the time of the call.
        ads.hasVideos = true;
        Assert.True(manager.isVideoAvailable());
    }

    [Fact]
    public void whereNoneCanBeHadNoneIsOfferedUntilTheNextTry()
    {
        ads.problem = "no network";
        start();
        Assert.False(manager.isRewardAvailable());

        ads.problem = null;
        manager.preloadReward();
        settle();
        Assert.True(manager.isRewardAvailable());
    }

    [Fact]
    public void nothingStartsBeforeThePlayerHasAgreed()
    {
        ads.consentStatus = ConsentStatus.REQUIRED;
        start();
        Assert.False(manager.isRewardAvailable());

        // The fake answers each consent step within the call, so the form has been shown and
        // agreed to when this returns.
        manager.checkAndDisplayConsent();
        Assert.Equal(ConsentStatus.OBTAINED, ads.consentStatus);
        manager.checkAndDisplayConsent();
        settle();
        Assert.True(manager.isRewardAvailable());
    }

    [Fact]
    public void noneComesBetweenGamesOnTheFirstDayAndThenOnlyNowAndThen()
    {
        start();
        int after(int minutes)
        {
            // The minutes add up over the calls: 60 and 1360 lie within the first 1440, 1460 is
            // past them and shows an ad. 19 minutes after that ad is too soon, 20 is enough.
            player.time.now += minutes * 60_000L;
            manager.showInterstitial();
            ads.shown.ForEach(ad => ad.ended());
            settle();
            return ads.shown.Count;
        }
        Assert.Equal([0, 0, 1, 1, 2], new[] { after(60), after(1300), after(100), after(19), after(1) });
    }

    /// <summary>
    /// Weights 3 and 1 give the first name three quarters of the range. Its upper edge belongs to
    /// it, so 0.75 still chooses "a" and 0.76 is the first to choose "b".
    /// </summary>
    [Theory]
    [InlineData(0.75, "a")]
    [InlineData(0.76, "b")]
    [InlineData(0, "a")]
    public void networksAreAskedByTheirWeight(double chance, string chosen) =>
        Assert.Equal(chosen, NetworkDistribution.choose(NetworkDistribution.parse("a,b", "3,1"), chance)!.name);

    [Fact]
    public void aListWithoutNamesMeansNoNetworksAndOneWithoutWeightsIsAMistake()
    {
        Assert.Empty(NetworkDistribution.parse("", ""));
        Assert.Throws<FormatException>(() => NetworkDistribution.parse("a,b", "3"));
    }

    private void start()
    {
        manager.initialize();
        settle();
    }

    private void settle()
    {
        // A callback may queue more work or start another tween, so one round isn't enough to
        // reach a state of rest.
        for (int i = 0; i < 5; i++)
        {
            Tweens.advance(1);
            player.get<MainThreadExecutor>().update();
            player.get<MainThreadExecutor>().fixedTick();
        }
    }

    /// <summary>
    /// Provider and consent form in one object, answering synchronously, so that a test can change
    /// a property between two calls and see its effect.
    /// </summary>
    private class ForcedAds : AdProvider, ConsentForm
    {
        public bool hasVideos { get; set; } = true;
        public ConsentStatus consentStatus { get; set; } = ConsentStatus.NOT_REQUIRED;
        public string? problem { get; set; }
        public List<ForcedAd> shown { get; } = [];

        public void updateConsent(Action<string?> answered) => answered(null);
        public void loadConsentForm(Action<ConsentForm?, string> answered) => answered(this, "");
        public void start(Action completed) => completed();
        /// <summary>
        /// One property decides both halves of the answer: with a problem there is no ad but a
        /// message, without one a new ad and an empty message.
        /// </summary>
        public void load(AdKind kind, Action<Ad?, string> answered) => answered(problem == null ? new ForcedAd(this) : null, problem ?? "");

        public void show(Action<string?> dismissed)
        {
            consentStatus = ConsentStatus.OBTAINED;
            dismissed(null);
        }
    }

    private class ForcedAd(ForcedAds ads) : Ad
    {
        /// <summary>
        /// Null until show() has run, so a test may only fire these on ads taken from the shown
        /// list.
        /// </summary>
        public Action earned { get; private set; } = null!;
        public Action ended { get; private set; } = null!;
        public bool canShow => true;

        public void show(Action whenEarned, Action whenEnded)
        {
            (earned, ended) = (whenEarned, whenEnded);
            ads.shown.Add(this);
        }
    }
}
