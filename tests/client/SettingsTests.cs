/*
 * Presses rows of the settings and checks that the change arrives where it counts: at the running
 * table, in the storage, in a newly made ShieldService or in the link of a letter. The field
 * initializer starts the player and the constructor then opens the settings, so each test begins
 * with the menu over a table for two.
 */
using client;
using core;
using crazyeights;
using engine;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

/// <summary>The rows of the settings, pressed while a table is running.</summary>
[Collection("client")]
public sealed class SettingsTests : IDisposable
{
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2,
        replace: services => services.AddSingleton(new BuildSettings { supportMail = "help@cards.example" }));

    public SettingsTests() => player.open("settings");

    public void Dispose()
    {
        // The opener is static and would otherwise keep the lambda of the test that set it.
        Links.opener = _ => { };
        player.Dispose();
    }

    [Fact]
    public void aChangedRuleReachesTheRunningTableAndTheStore()
    {
        (string row, Func<CrazyEightsSettings, bool> read)[] rules =
        [
            ("crazy_eights_stack_cards", settings => settings.stackCards), ("crazy_eights_draw_cards", settings => settings.drawCardsUntilAvailable),
            ("crazy_eights_boosters", settings => settings.boostersEnabled), ("crazy_eights_spying", settings => settings.spyingEnabled),
        ];
        foreach ((string row, Func<CrazyEightsSettings, bool> read) in rules)
        {
            // Taken from the table and not assumed, so the test holds whichever way a rule is set
            // at the start.
            bool before = read(settingsAtTable());
            press(row);
            // The table is waited for first, because the change reaches it some frames after the
            // press; the storage is read once it has.
            player.waitFor(() => read(settingsAtTable()) != before);
            Assert.NotEqual(before, read((CrazyEightsSettings)player.get<CrazyEightsSettingsStorage>().storedCardSettings()));
        }
    }

    [Fact]
    public void theShieldStopsOnlyWhatIsChosenAlsoAfterARestart()
    {
        press("shield_spy");

        // A second service on the same store plays the restart: it has to find there what the
        // first one saved.
        ShieldService restarted = new(player.get<KeyValueStore>(), player.get<Serializer>(), player.get<ClientSender>(), player.get<ActiveGame>(),
            player.get<TimedItems>());
        Shield shield = restarted.activatedShield;
        // The one press has switched off the shield against spies; the two against wild cards stay
        // on.
        Assert.Equal((false, true, true), (shield.shieldFromSpy, shield.shieldFromNormalWild, shield.shieldFromSuperWild));
    }

    [Fact]
    public void aLetterToTheMakersSaysWhoWritesWithoutTheSecretId()
    {
        Uri? letter = null;
        // Catches the link instead of opening it, so that its text can be read below.
        Links.opener = link => letter = link;

        OfflinePlayer.press(row("feedback"), "button_contact");

        // A link carries its text percent-encoded; decoded, the ids can be searched for as they
        // are.
        string text = Uri.UnescapeDataString(letter!.AbsoluteUri);
        var user = player.get<UserInfoStorage>();
        Assert.Contains("user id: " + user.publicUUID, text);
        Assert.DoesNotContain(user.uuid, text);
        Assert.False(row("feedback").find("button_rate")!.activeSelf);
    }

    private CrazyEightsSettings settingsAtTable() => (CrazyEightsSettings)player.table!.settings;

    private static SceneObject row(string name) => EngineUtil.findInMenu("settings_list").find(name)!;

    /// <summary>
    /// Flips the toggle and then raises its event by hand with the new value, as a finger on the
    /// row would. The row must be in the list, or the lookup fails.
    /// </summary>
    private static void press(string name)
    {
        Toggle toggle = row(name).find("switch_on")!.get<Toggle>()!;
        toggle.isOn = !toggle.isOn;
        toggle.changed.invoke(toggle.isOn);
    }
}
