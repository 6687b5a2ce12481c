/*
 * Drives the spy button, the two super card boosters and the match totals. initialize binds each
 * button once; a click on a super card booster only posts a game button message to the queue and
 * changes nothing here. Each update sets what is visible and clickable from the settings and the
 * status, refreshes the buttons and then rewrites the totals of the teams. Objects are looked up
 * in the section stored by initialize, so that must run before update.
 */
using System.Globalization;
using engine;
using spades;

namespace client;

/// <summary>The boosters beside the own hand, and the points and bags of the match, which open the score sheet.</summary>
public class SpadesItemsSubMenu(
    InQueue inQueue, ActiveGame activeGame, TimedItems timedItems, BoosterPayment boosterPayment, UserInfoService userInfoService,
    SpyButton spyButton)
{
    private static readonly Color OWN = Color.parse("#FFD35A");

    private readonly TimedItemHandler superAceItem = new(inQueue, boosterPayment);
    private readonly TimedItemHandler superTwoItem = new(inQueue, boosterPayment);
    private SceneObject section = null!;

    public void initialize(SceneObject gameSection)
    {
        section = gameSection;
        spyButton.initialize(find("spy_button"));
        add(superAceItem, "super_ace_button", timedItems.spadesSuperAce(), () => choose(SpadesMovesSubProcedure.SUPER_ACE));
        add(superTwoItem, "super_two_button", timedItems.spadesSuperTwo(), () => choose(SpadesMovesSubProcedure.SUPER_TWO));
        find("spades_current_score").onClick(() =>
        {
            // a race has a ranking of its own
            if (!activeGame.activeRace)
            {
                inQueue.post(GameMovesProcedureMessage.openMenu("score_menu"));
            }
        });
    }

    public void update(SpadesClientModel table, bool canPlay)
    {
        var settings = table.settings as SpadesSettings;
        // Comparing with false makes missing settings count as enabled: null != false is true, so
        // of the setting's values only an explicit false hides the panel.
        find("right_panel").setActive(canPlay && settings?.boostersEnabled != false);
        find("spy_button").setActive(settings?.spyingEnabled != false);
        var status = (SpadesStatus)table.status!;
        // the marks of the trick before stay until a card lies in the new one
        bool isLeading = table.bottomCards().size() == 0;
        // A negative superAceThrownBy means that nobody has thrown it. If seat 2 threw it, the
        // button stays locked while cards lie on the table and opens again once the table is
        // empty, even though the mark is still 2.
        find("super_ace_button").get<Button>()!.interactable = isLeading || status.superAceThrownBy < 0;
        find("super_two_button").get<Button>()!.interactable = isLeading || status.superTwoThrownBy < 0;
        spyButton.update();
        superAceItem.update();
        superTwoItem.update();
        updateTotalResult(table, status.spadesResult());
    }

    /// <inheritdoc cref="GameTypeInGameMenu.setTimerValue"/>
    public void setRemainingSeconds(int gameId, int player, int seconds) => spyButton.setRemainingSeconds(gameId, player, seconds);

    private void updateTotalResult(SpadesClientModel table, SpadesModelResult result)
    {
        find("spades_current_score").setActive(!activeGame.isMission);
        bool isTeam = result.teamSize() > 1;
        find("team").setActive(isTeam);
        find("solo").setActive(!isTeam);
        SceneObject list = find(isTeam ? "team" : "solo");
        // Stays -1 for a viewer without a seat; team numbers start at 0, so no line then gets the
        // own colour.
        int own = table.ownSeatOnPlace() is var seat and >= 0 ? result.findTeam(seat) : -1;
        for (int team = 0; team < result.numTeams(); team++)
        {
            SceneObject line = EngineUtil.findObject(list, "team_" + team);
            userInfoService.showMembers(line, [.. Enumerable.Range(0, result.numPlayers).Where(player => result.findTeam(player) == team).Select(table.playerInfo)]);
            SceneObject points = EngineUtil.findObject(line, "points");
            points.get<Label>()!.text = result.teamTotalPoints(team).ToString(CultureInfo.InvariantCulture);
            points.get<Label>()!.color = team == own ? OWN : Color.WHITE;
            // Only the team layout gets bag texts; totalBags is indexed by team, like the points.
            if (isTeam)
            {
                EngineUtil.findObject(line, "bag_count").setActive(result.penalizeBags);
                line.setText("bags", result.currentRound.totalBags[team].ToString(CultureInfo.InvariantCulture));
            }
        }
    }

    private void add(TimedItemHandler handler, string button, TimedItem item, Action use)
    {
        handler.initialize(find(button), item);
        handler.setAction(use);
    }

    private void choose(string booster) => inQueue.post(GameMovesProcedureMessage.gameButton(booster));

    private SceneObject find(string name) => EngineUtil.findObject(section, name);
}
