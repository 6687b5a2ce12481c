/*
 * Runs a table for two with a configuration that has no booster items and without two of the
 * services that fill the menus, then checks what the store, the present menu and the settings
 * still list.
 */
using client;
using crazyeights;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.DependencyInjection.Extensions;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

/// <summary>The menus of a game that adds nothing of its own to them.</summary>
[Collection("client")]
public sealed class PlainEditionTests
{
    private class PlainEdition : CrazyEightsGameConfig
    {
        public override Booster[] itemsConfig => [];
    }

    [Fact]
    public void whatAGameDoesNotHaveIsNotOffered()
    {
        // The container hands out the last registration of a type, so PlainEdition wins over a
        // GameConfig registered earlier.
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2, replace: services => services
            .RemoveAll<GameSettingsItems>().RemoveAll<GameTypeInGameMenu>().AddSingleton<GameConfig>(new PlainEdition()));

        Assert.Empty(menu("store_menu").find("items")!.children);
        Assert.Equal(Booster.COINS.Length, menu("select_present").find("items")!.children.Count);
        // Names are compared in order, so a row that is added, missing or moved fails the test.
        Assert.Equal(["sound", "music", "volume", "language", "profile", "facebook", "apple", "background",
            "computer_skill", "animals", "orientation", "feedback"],
            menu("settings_menu").find("settings_list")!.children.Select(row => row.name));
    }
}
