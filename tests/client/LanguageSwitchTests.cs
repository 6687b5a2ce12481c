using System.Text.RegularExpressions;
using client;
using crazy2vs2;
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public sealed partial class LanguageSwitchTests : IDisposable
{
    private const int QUIET_FRAMES = 300;

    /// <summary>They say something else a moment later: what the next table is, or that no server answers.</summary>
    private static readonly string[] CHANGING = ["intro", "multiplayer", "with_friends_menu", "friends", "duel", "tournaments", "race_road"];

    /// <summary>They lead away from the table.</summary>
    private static readonly string[] ELSEWHERE = ["quest_road", "quest_list"];

    private readonly OfflinePlayer player = new(Crazy2vs2ModelConfig.TYPE, 4);

    public void Dispose() => player.Dispose();

    /// <summary>What is seen after the switch is what somebody sees who opens the menu in that language.</summary>
    [Fact]
    public void everyMenuThatIsOpenSpeaksTheNewLanguageAtOnce()
    {
        player.waitFor(() => player.table!.status!.isGameActiveAndPlaying());
        // the deal must be over, since it brings its own menu
        int quiet = 0;
        player.waitFor(() => ++quiet > QUIET_FRAMES);
        // it names the teams
        GuiModel table = player.get<ActiveGame>().guiModel!;
        table.displayPodium(true);
        string language = player.get<LanguageKeeper>().langStr() == "ru" ? "jp" : "ru";
        foreach (Menu menu in player.get<IEnumerable<Menu>>()
            .Where(menu => !CHANGING.Contains(menu.name)).OrderBy(menu => ELSEWHERE.Contains(menu.name)))
        {
            bool isAtTable = !ELSEWHERE.Contains(menu.name);
            table.displayPodium(isAtTable);
            open(menu.name);
            string before = shown();
            player.post(GameMovesProcedureMessage.changeLanguage(language));
            player.waitFor(() => player.get<LanguageKeeper>().langStr() == language);
            frames();
            string switched = shown();

            open("in_game");
            open(menu.name);
            table.displayPodium(isAtTable);
            Assert.Equal(shown(), switched);
            Assert.True(before != switched || menu.name == "in_game", menu.name);
            language = language == "ru" ? "jp" : "ru";
        }
    }

    private void open(string menu)
    {
        // the score as it is after a lost match
        player.get<MenuManager>().activate(GameMovesProcedureMessage.openMenu(menu, intParam1: menu == "score_menu" ? 2 : -1));
        // without a quest the road leads on to their list, by way of a thread of its own
        player.waitFor(() => menu != "quest_road" || player.get<MenuManager>().activeMenu == "quest_list");
        frames();
    }

    /// <summary>Enough for all that was asked for to happen.</summary>
    private static void frames()
    {
        for (int i = 0; i < 5; i++)
        {
            Application.advance(0.001);
        }
    }

    private static string shown() => string.Join('\n', Scene.roots.SelectMany(texts));

    private static IEnumerable<string> texts(SceneObject top) => !top.activeSelf
        ? []
        : top.children.SelectMany(texts).Prepend(top.get<Label>()?.text ?? top.get<RichLabel>()?.text ?? top.get<SceneText>()?.text)
            .OfType<string>().Select(text => changing().Replace(text, ""));

    /// <summary>Times and points go on meanwhile.</summary>
    [GeneratedRegex("[-+:0-9]+")]
    private static partial Regex changing();
}
