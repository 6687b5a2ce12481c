/*
 * Fills one row with a tournament and keeps it current. Status, leaders and language come in
 * through their own methods, and checkTimer has to be called repeatedly to move the time on and
 * notice the end. wasExpired marks that end for good; refresh then picks the button, play while
 * the tournament runs, the claim afterwards if coins wait.
 */
using core;
using engine;

namespace client;

/// <summary>The card of a tournament: what it is, how long it runs, who leads, where the player stands, and his prize.</summary>
public class TournamentStatusMenuItem
{
    private const int LEADERS = 3;

    /// <summary>Whoever comes later finds no table any more.</summary>
    private const long LAST_JOIN_MS = 10000;

    private readonly SceneObject row;
    private readonly TournamentState tournament;
    private readonly long expiresAt;
    private readonly TournamentCalculator calculator;
    private readonly UserInfoService userInfoService;
    private readonly TournamentRewards tournamentRewards;
    private readonly Timer timer;
    private readonly CountdownMenuItem countdown;
    /// <summary>
    /// Replaced as a whole; 0 points and no rank until processStatus brings the first.
    /// </summary>
    private TournamentStatus status;

    public TournamentStatusMenuItem(
        SceneObject row, TournamentState tournament, long expiresAt, TournamentCalculator calculator, UserInfoService userInfoService,
        TournamentRewards tournamentRewards, Timer timer)
    {
        (this.row, this.tournament, this.expiresAt, this.calculator) = (row, tournament, expiresAt, calculator);
        (this.userInfoService, this.tournamentRewards, this.timer) = (userInfoService, tournamentRewards, timer);
        status = new(tournament.tournamentId);
        // A tournament that was over when listed starts out expired, so checkTimer doesn't report
        // its end.
        wasExpired = tournament.expiresIn <= 0;
        countdown = new(timer, EngineUtil.findObject(row, "timer").get<Label>()!, "") { endOfTime = expiresAt };
        EngineUtil.findObject(row, "icon").get<Image>()!.sprite = Resources.texture(calculator.iconResource);
        countdown.check();
        // No leaders are known yet: this hides their places and shows the text for an empty
        // ranking.
        processLeaders([]);
        // Comes last, since it ends in refresh, which reads status and wasExpired.
        localize();
    }

    public int tournamentId => tournament.tournamentId;
    public bool wasExpired { get; private set; }

    public void localize()
    {
        row.setText("title", calculator.tournamentName(tournament));
        row.setText("num_players", calculator.players(tournament.numPlayers));
        row.setText("no_rankings", Loc.t("tournaments.no_rankings"));
        refresh();
    }

    public void processStatus(TournamentStatus newStatus)
    {
        status = newStatus;
        refresh();
    }

    public void processLeaders(List<TournamentUserStatus> leaders)
    {
        EngineUtil.findObject(row, "no_rankings").setActive(leaders.Count == 0);
        for (int i = 0; i < LEADERS; i++)
        {
            SceneObject place = EngineUtil.findObject(row, $"leader_{i}");
            place.setActive(i < leaders.Count);
            if (i < leaders.Count)
            {
                ClientUser user = leaders[i].user;
                userInfoService.adjustProfileImage(EngineUtil.findObject(place, "profile_image"), user.imageId, user.frame);
                place.setText("points", leaders[i].missionPosition.totalPoints.ToString());
            }
        }
    }

    /// <summary>True once, when the tournament ends.</summary>
    public bool checkTimer()
    {
        countdown.check();
        long left = expiresAt - timer.steadyMillis();
        // With 8000 ms left the button is still there but can't be pressed; it goes only at 0,
        // when wasExpired is set.
        EngineUtil.findObject(row, "button_play").get<Button>()!.interactable = left > LAST_JOIN_MS;
        if (wasExpired || left > 0)
        {
            return false;
        }
        // Set before refresh, which chooses the buttons by it; it also keeps the next call from
        // returning true again.
        wasExpired = true;
        refresh();
        return true;
    }

    private void refresh()
    {
        userInfoService.adjustOwnImage(EngineUtil.findObject(EngineUtil.findObject(row, "my_rank"), "profile_image"));
        row.setText("my_points", status.pointsText);
        row.setText("rank", status.rankText);
        EngineUtil.findObject(row, "button_play").setActive(!wasExpired);
        // After a claim the button stays until the next refresh, as the coins are looked up only
        // here.
        EngineUtil.findObject(row, "button_claim_rewards").setActive(wasExpired && tournamentRewards.available(tournamentId) > 0);
    }
}
