/*
 * Brings up the samples of an edition's menus and the moments of its table one after the other,
 * and gathers what goes wrong as lines of text, so that one run names the broken states instead of
 * stopping at the first. begin has to come first, as it makes the scene and fills the store that
 * ShownMenus and ShownTable work on. check then shows one state and looks at the open menus and
 * the logged errors. The constructor changes two static settings for the time of a test, and
 * Dispose puts them back.
 */
using app;
using client;
using core;
using engine;
using Xunit;

namespace tests;

/// <summary>Brings up all that "--show all" draws, without drawing it: whoever changes a menu sees at once when its samples break.</summary>
[Collection("scene")]
public sealed class ShownStatesTests : IDisposable
{
    private const int TIMES_AS_FAST = 50;

    /// <summary>A game that ends leads to its score.</summary>
    private static readonly string[] AT_TABLE = ["in_game", "score_menu"];

    private readonly LoggedErrors errors = new();
    /// <summary>
    /// Field initializers run before the body of the constructor, so this still reads the sink that
    /// the constructor is about to replace.
    /// </summary>
    private readonly LogSink? usualSink = Logger.sink;
    private readonly double usualSpeed = ShownClient.settlingSpeed;
    private readonly MemoryStore store = new();
    private readonly List<string> failures = [];
    private FastScene? scene;

    public ShownStatesTests() => (Logger.sink, ShownClient.settlingSpeed) = (new EngineLog(), TIMES_AS_FAST);

    public void Dispose()
    {
        Application.quitting.invoke();
        scene?.Dispose();
        (Logger.sink, ShownClient.settlingSpeed) = (usualSink, usualSpeed);
        errors.Dispose();
    }

    [Theory]
    [InlineData("crazy_eights")]
    [InlineData("spades")]
    [InlineData("septica")]
    [InlineData("zorvane")]
    public void everyStateIsInTheMenuOfItsName(string edition)
    {
        var menus = new ShownMenus(begin(edition), store);
        foreach (MenuSample sample in menus.samples)
        {
            check(sample.name, [sample.menu], () => menus.show(sample));
        }
        foreach (string moment in menus.moments)
        {
            check($"{menus.tableName}_{moment}", AT_TABLE, () => menus.showMoment(moment));
        }
        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    [Theory]
    [InlineData("tablanet_2_6")]
    [InlineData("tablanet_2_6_end")]
    public void aGameWithoutAnEditionHasItsTable(string name)
    {
        GameConfigs games = begin("crazy_eights");
        check(name, AT_TABLE, () => Assert.True(ShownTable.show(name, games, store)));
        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    private GameConfigs begin(string edition)
    {
        scene = new FastScene(timesAsFast: 1, edition);
        GameConfigs games = Games.configs(edition);
        SampleProfile.fill(store, games.mainGameConfig);
        return games;
    }

    private void check(string state, string[] menus, Action show)
    {
        // Lines left from the state before would be blamed on this one.
        errors.lines.Clear();
        try
        {
            show();
            string[] open = [.. ShownClient.getAll<Menu>().Where(menu => menu.isOpen).Select(menu => menu.name)];
            // Exactly one menu may be open: in_game together with score_menu fails, though both
            // are in AT_TABLE, and so does none at all.
            if (open is not [var only] || !menus.Contains(only))
            {
                failures.Add($"{state}: open is {string.Join(" and ", open)}");
            }
        }
        catch (Exception exception)
        {
            // A failed assertion inside show lands here too, so the states that follow are still
            // tried.
            failures.Add($"{state}: {exception}");
        }
        failures.AddRange(errors.lines.Select(line => $"{state}: {line}"));
    }
}
