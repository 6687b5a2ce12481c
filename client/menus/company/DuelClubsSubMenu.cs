/*
 * Asks the server for duel clubs and lists them as rows in sections by rating. After initialize,
 * ask sends the question and starts a spinner, and load replaces the rows with the answer. The
 * player's online rating decides which rows can be played, and update applies it again to rows
 * that exist. isLoaded keeps ask from repeating a question, until forget or clear resets it.
 */
using core;
using engine;

namespace client;

/// <summary>The clubs that one can enter for a duel, in sections by the rating that they ask for.</summary>
public class DuelClubsSubMenu(
    ClientSender sender, RatingStorage ratingStorage, SpinnerManager spinnerManager, OnlineConnectionManager onlineConnectionManager,
    ActiveGame activeGame, GameConfigs games)
{
    private const int LOADING_SECONDS = 3;
    private const float SCROLL_SECONDS = 0.5f;
    private const int CLUBS_IN_LINE = 2;
    private const int MOST_CLUBS = 50;

    /// <summary>The rating from which each section begins, and its colour.</summary>
    private static readonly (int ratingFrom, string color)[] SECTIONS = [(0, "teal"), (700, "green"), (1100, "gold"), (1500, "red"), (1900, "blue")];

    private readonly List<(DuelClub club, SceneObject row)> items = [];
    private SceneObject panel = null!;
    /// <summary>
    /// Does nothing until initialize sets the real action.
    /// </summary>
    private Action<DuelClub> join = _ => { };
    private int request = -1;

    /// <summary>By this connection.</summary>
    private bool isLoaded;

    /// <summary>Of the clubs that the player may enter.</summary>
    public int dearestEntry => items.Where(item => isAvailable(item.club)).Select(item => item.club.entryFee).DefaultIfEmpty().Max();

    public void initialize(SceneObject clubsPanel, Action<DuelClub> join) => (panel, this.join) = (clubsPanel, join);

    public void localize()
    {
        for (int i = 0; i < SECTIONS.Length; i++)
        {
            section(i).setText("section_title", Loc.t($"duel.section.{i}"));
        }
        items.ForEach(item => localize(item.row, item.club));
    }

    public void update()
    {
        // Button and mask are opposites: a row shows either the way in or the cover.
        foreach ((DuelClub club, SceneObject row) in items)
        {
            EngineUtil.findObject(row, "button_play").setActive(isAvailable(club));
            EngineUtil.findObject(row, "mask").setActive(!isAvailable(club));
        }
    }

    /// <summary>Unless they are known.</summary>
    public void ask()
    {
        if (isLoaded)
        {
            return;
        }
        var question = new FindDuelClubsMsg { version = games.mainGameConfig.version(), gameTypes = games.gameTypes(activeGame.activeGameType) };
        // Kept because the spinner is stopped by the same number with which it was started.
        request = question.uuid;
        sender.sendMessage(question, activeGame.activeServerId);
        spinnerManager.start(request, Loc.t("spinner.loading_clubs"), LOADING_SECONDS);
    }

    public void load(List<DuelClub> clubs)
    {
        spinnerManager.stop(request);
        // Rows of an earlier answer go first, or clubs would be listed twice. clear also resets
        // isLoaded, so the flag must be set after it.
        clear();
        isLoaded = true;
        // Clubs with a negative fee are dropped before counting, so they don't use up any of the
        // 50 places.
        items.AddRange(clubs.Where(club => club.entryFee >= 0).Take(MOST_CLUBS).Select(club => (club, createRow(club))));
    }

    /// <summary>Nobody looks at them any more.</summary>
    public void closed() => spinnerManager.stop(request);

    /// <summary>The next connection may know others.</summary>
    public void forget() => isLoaded = false;

    public void clearWithoutConnection()
    {
        // With a connection the rows stay, even after forget, until a new answer replaces them.
        if (onlineConnectionManager.status != OnlineConnectionStatus.CONNECTED)
        {
            clear();
        }
    }

    /// <summary>To the highest one that the player may enter.</summary>
    public void scrollToBestClub() => Tweens.delayedCall(SCROLL_SECONDS, () =>
    {
        // The number of the last line, counted from 0. With 10 clubs, 5 of them open to the
        // player, lines is 4 and line is 2, so the list scrolls to 0.5, the middle.
        int lines = items.Count / CLUBS_IN_LINE - 1;
        // Takes the count of open clubs as the place of the best one, which holds when they come
        // first in the list. With none open, -1 / 2 is 0 in whole numbers, and the list stays at
        // the top.
        int line = (items.Count(item => isAvailable(item.club)) - 1) / CLUBS_IN_LINE;
        // Up to three clubs give 0 or less: there is nothing to scroll and no division by zero.
        if (lines > 0)
        {
            EngineUtil.findObject(panel, "clubs_scroll").get<ScrollView>()!.verticalPosition = 1 - (float)line / lines;
        }
    });

    private void clear()
    {
        isLoaded = false;
        items.ForEach(item => item.row.destroy());
        items.Clear();
        // Hides all sections; createRow shows those again that get a club.
        for (int i = 0; i < SECTIONS.Length; i++)
        {
            section(i).setActive(false);
        }
    }

    /// <summary>
    /// Reaching the limit is enough: a rating of 700 opens a club from 700.
    /// </summary>
    private bool isAvailable(DuelClub club) => ratingStorage.onlineRating >= club.ratingFrom;

    private SceneObject section(int number) => EngineUtil.findObject(panel, "duel_section_" + number);

    private SceneObject createRow(DuelClub club)
    {
        SceneObject row = Resources.blueprint("menu/duel/duel_item");
        // The last section whose limit the club reaches, so SECTIONS must stay in ascending order.
        // A club from 1200 falls into number 2, gold; one below 0 finds none (-1) and goes to
        // section 0.
        int number = Math.Max(0, Array.FindLastIndex(SECTIONS, section => club.ratingFrom >= section.ratingFrom));
        SceneObject holder = section(number);
        holder.setActive(true);
        row.setParent(EngineUtil.findObject(holder, "list"), keepWorldPose: false);
        EngineUtil.findObject(row, "holder").get<Image>()!.frame = "slot_" + SECTIONS[number].color;
        EngineUtil.findObject(row, "button_play").onClick(() => join(club));
        localize(row, club);
        return row;
    }

    private static void localize(SceneObject row, DuelClub club)
    {
        // A club open from 0 has a name of its own, the others are named by their rating.
        row.setText("name", Loc.t(club.ratingFrom == 0 ? "duel.name.0" : "duel.name.club", club.ratingFrom));
        row.setText("mode", Loc.t(club.isForTeams() ? "common.team" : "common.solo"));
        row.setText("rating", club.ratingFrom.ToString());
        row.setText("button_play", club.entryFee.ToString());
        row.showPrizes(club);
    }
}
