/*
 * Checks signing in through Facebook and Apple: when it is offered, what it takes over into the
 * player's profile, and how it fails or ends. Two fakes stand in for the providers and answer
 * within the call, as their properties tell them to, so a test sets those before it logs in. The
 * constructor switches Facebook on in the configuration and then starts both services. Tests of
 * missing providers and of the start screen build a client of their own.
 */
using client;
using core;
using crazyeights;
using engine;
using Microsoft.Extensions.DependencyInjection;
using SkiaSharp;
using Xunit;

namespace tests;

/// <summary>
/// One of the tests opens the real start screen, and the scene is shared by the process, so the
/// class must not run beside others that use it.
/// </summary>
[Collection("scene")]
public sealed class SignInTests : IDisposable
{
    private readonly ForcedFacebook facebook = new();
    private readonly ForcedApple apple = new();
    private readonly ClientServices services;

    public SignInTests()
    {
        services = new ClientServices(replace: collection => collection.AddSingleton<FacebookClient>(facebook).AddSingleton<AppleClient>(apple));
        // Set before boot(), so that the service finds itself enabled when it starts.
        services.get<Config>().clientConfig.facebookEnabled = true;
        services.get<FacebookService>().boot();
        services.get<AppleService>().initialize();
    }

    public void Dispose() => services.Dispose();

    private UserInfoStorage player => services.get<UserInfoStorage>();

    [Fact]
    public void aBuildWithoutAProviderOffersNothing()
    {
        using var usual = new ClientServices();
        Assert.Equal((false, false, false), (usual.get<FacebookService>().isOffered, usual.get<AppleService>().isOffered,
            usual.get<Config>().clientConfig.facebookEnabled));
        // Starting without a provider has to pass quietly and leave nobody logged in.
        usual.get<FacebookService>().boot();
        usual.get<AppleService>().initialize();
        Assert.Equal((false, false), (usual.get<FacebookService>().isLoggedIn, usual.get<AppleService>().isLoggedIn));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void theStartScreenHasAButtonOnlyForWhatWorks(bool hasProvider)
    {
        // The discard turns the conditional into a statement the lambda may consist of; without a
        // provider the collection stays as it is.
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2,
            replace: collection => _ = hasProvider ? collection.AddSingleton<AppleClient>(apple) : collection);
        SceneObject button = EngineUtil.findInMenu("apple_button");
        player.get<DailyFreeCoinsChecker>().rewardClaimed();
        player.open("intro");
        Assert.Equal(hasProvider, button.activeSelf);
        // No Facebook client is put in here, so its button stays hidden in both rows.
        Assert.False(EngineUtil.findInMenu("facebook_button").activeSelf);
        if (hasProvider)
        {
            // The fake answers during the click, so the credential has to be there first. Being
            // signed in then hides the button.
            apple.credential = ("id-1", "Mia");
            button.get<Button>()!.clicked.invoke();
            Assert.False(button.activeSelf);
        }
    }

    /// <summary>
    /// The outside name replaces only the default one, whatever its case, and loses the characters
    /// [ ] : and |, so "Zoë [x]:|" becomes "Zoë x". Ann keeps her own name, and "[:]" leaves
    /// nothing, so Player stays. The picture is taken over in all three rows.
    /// </summary>
    [Theory]
    [InlineData("PLAYER", "Zoë [x]:|", "Zoë x")]
    [InlineData("Ann", "Zoë", "Ann")]
    [InlineData("Player", "[:]", "Player")]
    public void nameAndPictureAreTakenOver(string before, string outside, string after)
    {
        player.userName = before;
        (facebook.firstName, facebook.picture) = (outside, picture());

        bool? answer = null;
        services.get<FacebookService>().login(signedIn => answer = signedIn);
        // Name and picture may arrive after login() has returned. The service keeps the name as it
        // came; only the player's copy is cleaned.
        services.settle(() => player.avatar == "facebook_7" && services.get<FacebookService>().username == outside);

        Assert.Equal((true, after), (answer, player.userName));
        // The id is "facebook_" and the user id 7 of the fake. It has to reach the profile sent to
        // a server as well as the picture lookup.
        Assert.Equal("facebook_7", services.get<PlayerProfile>().createClientUser(online: false).imageId);
        Assert.Equal("facebook_7", services.get<UserInfoService>().findUserImageTexture("facebook_7").name);
    }

    /// <summary>
    /// A cancelled login and one that throws look the same to the caller: the answer is false, it
    /// is there when login() returns, and the exception doesn't get out.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void whoDoesNotSignInStaysAsHeWas(bool throws)
    {
        (facebook.cancels, facebook.throws) = (true, throws);
        bool? answer = null;
        services.get<FacebookService>().login(signedIn => answer = signedIn);
        Assert.Equal((false, "Player", "default"), (answer, player.userName, player.avatar));
    }

    [Fact]
    public void aLoginWithTheMachinesAccountLastsUntilItIsTakenBack()
    {
        var service = services.get<AppleService>();
        // A credential may come without a name. The login still counts, the stored name is empty
        // and the player's name stays; a later login that brings a name fills in both.
        apple.credential = ("id-1", null);
        service.login(() => { });
        Assert.Equal(("id-1", "", "Player"), (service.appleUserId, service.appleUsername, player.userName));
        apple.credential = ("id-1", "Mia");
        service.login(() => { });
        Assert.Equal(("Mia", "Mia"), (service.appleUsername, player.userName));

        service.initialize();
        Assert.True(service.isLoggedIn);
        // The login is checked again at each initialize(), so a credential that is no longer valid
        // ends it there. The messages are emptied first, so the one found afterwards belongs to
        // this logout.
        apple.isValid = false;
        services.posted();
        service.initialize();
        Assert.False(service.isLoggedIn);
        Assert.Single(services.posted());

        apple.credential = null;
        // The callback is for success alone, so a failed login must not reach it.
        service.login(() => Assert.Fail("the login failed"));
        Assert.False(service.isLoggedIn);
    }

    private static byte[] picture()
    {
        using var bitmap = new SKBitmap(4, 4);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private sealed class ForcedFacebook : FacebookClient
    {
        public bool cancels { get; set; }
        public bool throws { get; set; }
        public string firstName { get; set; } = "";
        public byte[] picture { get; set; } = [];
        public bool isLoggedIn { get; private set; }
        public string userId => isLoggedIn ? "7" : "";

        public void initialize(Action<bool> answered) => answered(true);
        public void logout() => isLoggedIn = false;
        public string loadFirstName() => firstName;
        /// <summary>
        /// Any id but 7 throws, so a picture asked for under a wrong id can't pass as the right
        /// one.
        /// </summary>
        public byte[] loadPicture(string userId) => userId == "7" ? picture : throw new IOException("unknown");

        public void login(Action<bool> answered)
        {
            if (throws)
            {
                // Thrown before isLoggedIn changes and before any answer, so the service has to
                // produce the false answer itself.
                throw new InvalidOperationException("no browser");
            }
            isLoggedIn = !cancels;
            answered(isLoggedIn);
        }
    }

    private sealed class ForcedApple : AppleClient
    {
        public (string userId, string? name)? credential { get; set; }
        public bool isValid { get; set; } = true;
        public Action? revoked { get; set; }

        public void isStillValid(string userId, Action<bool> answered) => answered(isValid);

        public void login(Action<(string userId, string? name)> signedIn, Action<string> failed)
        {
            if (credential is { } known)
            {
                signedIn(known);
            }
            else
            {
                failed("cancelled");
            }
        }
    }
}
