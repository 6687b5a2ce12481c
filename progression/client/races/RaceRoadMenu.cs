/*
 * Puts texts, buttons and two panels over the road and decides when the road is built. On opening,
 * a stored race leads straight to activateRaceRoadMenu; without one the server is asked first and
 * raceAsked goes on from there. update redraws leaders, own rank and panels from raceManager,
 * while fixedTick follows the countdown and takes the road spinner away. Work that has to wait for
 * a spinner or for the road goes through ifStillOpen, which compares the openings counter.
 * initialize must come first, since it fills roadMenu and raceCountdown.
 */
using core;
using engine;

namespace client;

/// <summary>
/// Over the road of the race: how long it lasts, who leads, where the player stands, and the ways to its levels and rewards. It
/// shows what is stored, and more when the server answers.
/// </summary>
public class RaceRoadMenu(
    InQueue inQueue, RaceManager raceManager, RaceRankings rankings, RaceRoadController raceRoadController, RaceStartGameSubMenu startGameSubMenu,
    RaceRewardsSubMenu rewardsSubMenu, CoinStatus coinStatus, PlayerProfile playerProfile, IntroCardsConfig introCardsConfig,
    OnlineConnectionManager onlineConnectionManager, SpinnerManager spinnerManager, Timer timer) : Menu("race_road", "race_road_menu"), FixedTickListener
{
    /// <summary>
    /// Stands for "no level named" in the opening request and for an unknown position in
    /// ownRanking.
    /// </summary>
    private const int NONE = -1;
    private const int LEADERS = 3;
    private const float REFRESH_SECONDS = 10;

    // no message has these numbers
    private const int ASKING_SPINNER = -11;
    /// <summary>
    /// Differs from ASKING_SPINNER so that each of the two can be stopped without touching the
    /// other.
    /// </summary>
    private const int ROAD_SPINNER = -12;
    private const int SPINNER_SECONDS = 5;

    /// <summary>The spinner shall be seen before the road is built.</summary>
    private const float OPENING_SECONDS = 0.1f;

    private SceneObject roadMenu = null!;
    private CountdownMenuItem raceCountdown = null!;
    /// <summary>
    /// Goes up at opening and again at closing. Opened gives 1, closed 2, opened again 3, so an
    /// action that was wrapped at 1 no longer runs.
    /// </summary>
    private int openings;
    /// <summary>
    /// False from the opening until openRace has run. The road of an earlier race may still be
    /// there and report isShown, which would end the road spinner too early.
    /// </summary>
    private bool isLoaded;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        roadMenu = find("road_menu");
        onClick("back_button", back);
        onClick("rewards_button", openRewards);
        onClick("leaders", openRewards);
        // Both refresh buttons do the same, but each hands itself over, so only the pressed one is
        // locked.
        foreach (SceneObject refresh in new[] { find("refresh_button"), EngineUtil.findObject(find("rewards_menu"), "button_refresh") })
        {
            refresh.onClick(() => askAgain(refresh));
        }
        startGameSubMenu.initialize(root);
        rewardsSubMenu.initialize(root);
        coinStatus.initialize(root);
        raceCountdown = new CountdownMenuItem(timer, find("countdown").get<Label>()!, "");
    }

    public override void localize()
    {
        setText("rewards_button", Loc.t("race.rewards"));
        startGameSubMenu.localize();
        rewardsSubMenu.localize();
        // The title beside the countdown is a translated text too, and RaceTime.show sets it.
        setCountdown();
    }

    public override void update()
    {
        if (!raceManager.isAsking)
        {
            spinnerManager.stop(ASKING_SPINNER);
        }
        setCountdown();
        RaceScoresInfo places = raceManager.raceRankings();
        // The block needs all three places: with two leaders it is hidden as a whole.
        find("leaders").setActive(places.leaders.Count >= LEADERS);
        for (int i = 0; i < LEADERS; i++)
        {
            // A missing place gets an empty ranking, so that the row doesn't keep a leader from
            // before.
            rankings.show(find("leader_" + i), places.leaders.ElementAtOrDefault(i) ?? new RaceUserRanking());
        }
        rankings.show(find("my_user_ranking"), ownRanking(places.myScore));
        find("offline_icon").setActive(!raceManager.isInSync);
        rewardsSubMenu.update();
        startGameSubMenu.update();
    }

    /// <summary>For a level when one is named: then its panel opens too.</summary>
    protected override void opened(GameMovesProcedureMessage request)
    {
        startGameSubMenu.setActive(false);
        rewardsSubMenu.setActive(false);
        isLoaded = false;
        // Must come before the calls of ifStillOpen below, which take the number as it is then.
        openings++;
        if (raceManager.findRace() != null)
        {
            // The request names the level counted from 0, or NONE.
            activateRaceRoadMenu(request.intParam1);
        }
        else
        {
            raceManager.sendSync(silent: true);
            spinnerManager.start(ASKING_SPINNER, Loc.t("spinner.loading_quest"), SPINNER_SECONDS, ifStillOpen(raceAsked));
        }
        update();
    }

    protected override void closed()
    {
        // Raised before the spinners are stopped, so that a callback which still comes finds
        // another number and does nothing.
        openings++;
        raceRoadController.setActive(false);
        spinnerManager.stop(ASKING_SPINNER);
        spinnerManager.stop(ROAD_SPINNER);
    }

    public bool isMenuBlockingDragProcedure() => startGameSubMenu.isActive || rewardsSubMenu.isActive;

    /// <summary>For a level that the player has tapped.</summary>
    public void activateStartLevelMenu(int levelOrderNum) => startGameSubMenu.activateStartLevelMenu(levelOrderNum);

    public void fixedTick()
    {
        if (!isOpen)
        {
            return;
        }
        roadMenu.setActive(!isMenuBlockingDragProcedure());
        raceCountdown.check();
        // update leads to setCountdown, which aims the countdown at the end once the race has
        // begun, or hides it once the race is over.
        if (raceCountdown.isExpired())
        {
            // it begins, or it ends
            update();
        }
        if (isLoaded && raceRoadController.isShown)
        {
            spinnerManager.stop(ROAD_SPINNER);
        }
    }

    /// <summary>
    /// Both callers have checked that a race is there. The order inside counts: openRace makes the
    /// road that processScores needs, and positionToLevel comes after processScores because both
    /// set the point where the camera rests, and the named level shall win.
    /// </summary>
    private void activateRaceRoadMenu(int openLevelNum)
    {
        spinnerManager.startWhile(ROAD_SPINNER, Loc.t("spinner.loading_quest"), SPINNER_SECONDS,
            () => isOpen && Workshop.isBusy && !raceRoadController.isShown);
        Tweens.delayedCall(OPENING_SECONDS, ifStillOpen(() =>
        {
            raceRoadController.openRace(raceManager.findRace()!);
            raceRoadController.processScores(raceManager.raceScores());
            raceRoadController.setActive(true);
            isLoaded = true;
            if (openLevelNum != NONE)
            {
                raceRoadController.positionToLevel(openLevelNum);
                activateStartLevelMenu(openLevelNum);
            }
        }));
    }

    /// <summary>The server has answered, or not in time.</summary>
    private void raceAsked()
    {
        // The race is looked up again, since only a stored one tells that the answer was of use.
        // Otherwise the player goes back to the intro with a message.
        if (raceManager.findRace() != null)
        {
            activateRaceRoadMenu(NONE);
            return;
        }
        inQueue.post(GameMovesProcedureMessage.openMenu("intro"));
        inQueue.post(new UiMessage(Loc.t("common.not_available")));
    }

    /// <summary>The player may have gone on meanwhile, and even come back.</summary>
    private Action ifStillOpen(Action action)
    {
        // Taken when the action is wrapped, not when it runs; the comparison depends on that.
        int opening = openings;
        return () =>
        {
            if (opening == openings)
            {
                action();
            }
        };
    }

    /// <summary>The rank is unknown as long as the server hasn't heard of the last points.</summary>
    private RaceUserRanking ownRanking(RaceUserRanking known)
    {
        // Points come from the local scores, which can be ahead of the server. If the server knows
        // 40 points at position 7 and the local total is 55, the position is NONE until the
        // server's figure is 55 too.
        int points = raceManager.raceScores().totalScore();
        return new RaceUserRanking
        {
            user = playerProfile.createClientUser(online: true), points = points, position = known.points == points ? known.position : NONE,
        };
    }

    private void setCountdown()
    {
        RaceConfiguration? race = raceManager.findRace();
        find("ends_in").setActive(race != null);
        if (race != null)
        {
            RaceTime.show(race, timer, find("ends_in"), raceCountdown);
        }
    }

    private void openRewards()
    {
        // Closed first, so that the start panel doesn't stay open together with the rewards.
        startGameSubMenu.setActive(false);
        rewardsSubMenu.activateRewardsMenu();
    }

    private void askAgain(SceneObject button)
    {
        button.get<Button>()!.interactable = false;
        // Not wrapped in ifStillOpen: the button has to become usable again even if the menu was
        // closed in the meantime.
        Tweens.delayedCall(REFRESH_SECONDS, () => button.get<Button>()!.interactable = true);
        raceManager.sendSync(silent: false);
        awaitAnswer();
    }

    /// <summary>
    /// Waits in rounds of SPINNER_SECONDS. While the connection is still being made, another round
    /// starts; if the request is pending without that, it is given up with a message. Once isAsking
    /// is false there is nothing left to do.
    /// </summary>
    private void awaitAnswer() => spinnerManager.start(ASKING_SPINNER, Loc.t("spinner.connecting"), SPINNER_SECONDS, ifStillOpen(() =>
    {
        if (raceManager.isAsking && onlineConnectionManager.status == OnlineConnectionStatus.CONNECTING)
        {
            awaitAnswer();
        }
        else if (raceManager.isAsking)
        {
            raceManager.unanswered();
            inQueue.post(new UiMessage(Loc.t("message.unable_to_connect")));
        }
    }));

    private void back() => inQueue.post(GameMovesProcedureMessage.openMenu(
        introCardsConfig.isRacePresentInCards(onlineConnectionManager.isConfigured) ? "intro" : "quest_list"));
}
