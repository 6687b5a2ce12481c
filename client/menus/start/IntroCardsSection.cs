/*
 * Fills the three card containers of the start screen: a row for landscape, and an offline and an
 * online list for portrait. Initializing finds them, loads the game's own card into each and binds
 * the presses, so it has to come before the other calls. Each update switches the orientation,
 * shows, orders and scales the configured cards, then refreshes the news, the race card and the
 * quest progress. Pressing a section's card posts its menu to the queue and locks the cards for a
 * while.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>
/// The cards of the start screen: one row, or two lists when the screen stands upright. Which ones are there, and in which
/// order, is configured. They grow towards the middle.
/// </summary>
public class IntroCardsSection(
    IntroCardsConfig introCardsConfig, InQueue inQueue, ActiveGame activeGame, NewContent newContent, PlayableGame mainGame,
    OnlineConnectionManager onlineConnectionManager, RaceCard raceCard, QuestProgress questProgress)
{
    private const string NEW_QUESTS = "intro_quest";
    private const float LOCKED_SECONDS = 2;
    private const float STEP = 0.1f;
    private const int FEW = 4;
    private const float MARGIN = 24;

    /// <summary>A short list may grow so far to fill the screen.</summary>
    private const float LARGEST = 1.2f;

    /// <summary>Two lists above each other need the whole height.</summary>
    private const float LARGEST_OF_TWO = 0.94f;

    private readonly string game = mainGame.edition.mainGame;
    private string ownCard = "";
    private SceneObject cards = null!;
    private SceneObject portrait = null!;
    private SceneObject landscape = null!;
    private SceneObject[] containers = null!;

    public void initialize(SceneObject menu)
    {
        cards = EngineUtil.findObject(menu, "cards");
        portrait = EngineUtil.findObject(cards, "portrait");
        landscape = EngineUtil.findObject(cards, "landscape");
        // The order matters: update pairs these by index with the configured lists, and takes the
        // last one for the online list.
        containers =
        [
            .. new[] { landscape, EngineUtil.findObject(portrait, "offline"), EngineUtil.findObject(portrait, "online") }
                .Select(list => EngineUtil.findObject(list, "container")),
        ];
        foreach (SceneObject container in containers)
        {
            SceneObject own = MenuMarkup.load("menu/intro/" + game, container);
            // a game without quick ones has its own card for another way
            container.children.FirstOrDefault(card => card != own && card.name == own.name)?.destroy();
            // The same markup is loaded into each container, so one name serves for all three;
            // cardCalled needs it to translate configured names.
            ownCard = own.name;
            own.find("quick_game_button")?.onClick(playQuickGame);
            foreach (Section section in Section.ALL)
            {
                EngineUtil.findObject(container, section.card).onClick(() => open(section));
            }
        }
        questProgress.initialize(containers);
    }

    public void localize()
    {
        foreach (SceneObject container in containers)
        {
            if (container.find("quick_game_button") is { } quickGame)
            {
                quickGame.setText("text", Loc.t("intro.cards.quick_play"));
                quickGame.setText("start_text", Loc.t("common.start"));
            }
            foreach (Section section in Section.ALL)
            {
                EngineUtil.findObject(container, section.card).setText("text", Loc.t(section.text));
            }
        }
    }

    public void update(bool isPortrait)
    {
        portrait.setActive(isPortrait);
        landscape.setActive(!isPortrait);
        IntroLists names = introCardsConfig.introCardsLists(onlineConnectionManager.isConfigured);
        string[][] shown = [.. new[] { names.landscape, names.portraitOffline, names.portraitOnline }.Select(list => list.Select(cardCalled).ToArray())];
        // The smaller limit applies only when the online list really shows a card. In portrait
        // with just the offline list there is height to spare, so the larger one holds.
        float largest = isPortrait && containers[^1].children.Any(card => shown[^1].Contains(card.name)) ? LARGEST_OF_TWO : LARGEST;
        // a squarish window is narrower than the cards' place
        float room = MathF.Min(cards.area!.width, cards.parent!.area!.width - 2 * MARGIN);
        for (int i = 0; i < containers.Length; i++)
        {
            arrange(containers[i], shown[i]);
            // Only lists on screen are fitted, which is why the orientation is switched first.
            // With a room of 900 and a container 1000 wide the scale is 0.9; at 500 wide the
            // quotient 1.8 is cut to the limit. The lower bound of 1 keeps an empty container from
            // dividing by zero.
            if (containers[i].activeInHierarchy)
            {
                float scale = MathF.Min(largest, room / MathF.Max(1, containers[i].area!.width));
                containers[i].localScale = new Vector3(scale, scale, 1);
            }
        }
        showNews();
        questProgress.ask();
    }

    /// <summary>Lists know the quick game of every edition by two names.</summary>
    private string cardCalled(string name) => name == "p_" + game || name == "q_" + game ? ownCard : name;

    private static void arrange(SceneObject container, string[] names)
    {
        // Repeated names count once and names without a card in this container are dropped, so the
        // length used for the scales below matches what is visible.
        SceneObject[] shown = [.. names.Distinct().Select(name => container.children.FirstOrDefault(card => card.name == name)).OfType<SceneObject>()];
        foreach (SceneObject card in container.children)
        {
            card.setActive(shown.Contains(card));
        }
        // Index of the middle card, or of the left one of two. Five cards give 2.4, cut to 2; four
        // give 1.9, cut to 1. Without the 0.1 four would give 2, and neither middle card would
        // reach full size.
        int last = (int)(shown.Length * 0.5f - 0.1f);
        for (int i = 0; i < shown.Length; i++)
        {
            // The scale falls by one step for each place away from the middle, counted from the
            // nearer end. Five cards get 1.0, 1.1, 1.2, 1.1, 1.0 and four get 1.0, 1.1, 1.1, 1.0.
            float scale = (shown.Length > FEW ? 1.2f : 1.1f) - STEP * (last - Math.Min(i, shown.Length - 1 - i));
            shown[i].siblingIndex = i;
            shown[i].localScale = new Vector3(scale, scale, 1);
        }
    }

    /// <summary>A game that leaves no choice starts at once.</summary>
    private void playQuickGame() => inQueue.post(mainGame.quickGames is [{ numPlayers.Length: 1 } only]
        ? new SinglePlayerConnectProcedureMessage(only.gameType, only.tableName)
        : GameMovesProcedureMessage.openMenu("quick_game_select"));

    /// <summary>
    /// A race that is not available ends here, before the cards are locked, so the others can still
    /// be pressed. Looking at the quests also counts as having seen their news, and the sign is
    /// refreshed at once.
    /// </summary>
    private void open(Section section)
    {
        if (section.card == "race" && !raceCard.isAvailable())
        {
            return;
        }
        activeGame.activeSection = section.name;
        inQueue.post(GameMovesProcedureMessage.openMenu(section.menu));
        if (section.card == "quest")
        {
            newContent.userClickedOnNewContent(NEW_QUESTS);
            showNews();
        }
        // a second press would open another way above the first
        enableButtons(false);
        Tweens.delayedCall(LOCKED_SECONDS, () => enableButtons(true));
    }

    private void showNews()
    {
        foreach (SceneObject container in containers)
        {
            newContent.checkAndDisplay(EngineUtil.findObject(container, "new_content"), NEW_QUESTS);
            raceCard.show(EngineUtil.findObject(container, "race"));
        }
    }

    /// <summary>
    /// Covers the cards of all three containers, hidden ones too, so turning the screen during the
    /// lock does not bring up pressable cards.
    /// </summary>
    private void enableButtons(bool enabled)
    {
        foreach (SceneObject card in containers.SelectMany(container => container.children))
        {
            card.getBelow<Button>()!.interactable = enabled;
        }
    }
}
