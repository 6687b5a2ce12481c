/*
 * Shows the outcome of a mission inside the menu that owns it, for quests and daily missions
 * alike. The owner calls initialize once with its root, show for each finished mission, localize
 * for the texts and adjustHeight from its update. A win also starts the stars, is reported to
 * analytics and statistics, and gives rateManager its turn. claim only plays the coins and swaps
 * two parts of the middle; it pays nothing.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>How a mission ended: its stars, what was reached, and the coins, which are the player's already, whatever he presses.</summary>
public class MissionResultPanel(
    InQueue inQueue, CoinStatus coinStatus, CoinsAnimation coinsAnimation, AudioManager audioManager, Analytics analytics,
    Statistics statistics, RateManager rateManager, ActiveGame activeGame) : AudioCapable
{
    private const int STARS = 3;
    /// <summary>
    /// Both the gap between two stars and the duration given to the scaling of each.
    /// </summary>
    private const float STAR_SECONDS = 0.2f;
    private const float STAR_SCALE = 1.5f;
    private const int OBJECTIVES = 3;

    // in canvas units, upright and lying; the middle holds coins to take or more attempts to buy
    private static readonly (float upright, float lying) HEIGHT = (1130, 900);
    private static readonly (float upright, float lying) MIDDLE_HEIGHT = (170, 150);

    private static readonly Color STAR_ACTIVE = Color.WHITE;
    private static readonly Color STAR_INACTIVE = new(1, 1, 1, 0.2f);

    private readonly MissionObjectiveHandler objectivesHandler = new(inQueue, shouldLinkToHelp: false);
    private readonly MissionSandClockHandler sandClockHandler = new();

    private SceneObject root = null!;
    /// <summary>
    /// Null until the first show, though localize may run before that.
    /// </summary>
    private FinishedMission? result;

    public bool muted
    {
        get => false;
        set { }
    }

    public SoundSource? audioSource => root.get<SoundSource>();

    /// <param name="missionStatus">The name of the row with the objectives.</param>
    public void initialize(SceneObject menu, string missionStatus)
    {
        root = menu;
        objectivesHandler.initialize(find(missionStatus), OBJECTIVES);
        sandClockHandler.initialize(find(missionStatus));
        coinStatus.initialize(menu);
        find("claim_button").onClick(claim);
    }

    public void localize()
    {
        // Without a result this is true, as null differs from false, so the texts of a win are
        // set. A mission's own text replaces the common one only after a win and only if it isn't
        // empty.
        bool isWon = result?.isWon != false;
        find("header").setText("title", Loc.t(isWon ? "mission.mission_completed" : "mission.mission_failed"));
        root.setText("mission_completed_text", isWon && result?.status.resultText is { Length: > 0 } text
            ? text
            : Loc.t(isWon ? "mission.mission_completed_text" : "mission.mission_failed_text"));
        root.setText("back_button", Loc.t("common.back"));
        root.setText("next_button", Loc.t("common.next"));
        root.setText("claim_button", Loc.t("common.claim"));
        find("rewards").setText("text", Loc.t("coin.reward"));
        root.setText("coins_granted_text", Loc.t("message.coins_granted", result?.coins ?? 0));
    }

    public void show(FinishedMission finished)
    {
        // Kept before localize, which takes the title, the text and the coins from it.
        result = finished;
        localize();
        find("success_back").setActive(finished.isWon);
        find("mission_failed_image").setActive(!finished.isWon);
        // A negative id means that no mission follows.
        find("next_button").setActive(finished.isWon && finished.nextMissionId >= 0);
        // Reads what the line before has just set, so that one of the two buttons is shown and the
        // other hidden.
        find("back_button").setActive(!find("next_button").activeSelf);
        find("rewards").setActive(finished.coins > 0);
        find("rewards").setText("num_coins", $"{finished.coins} x");
        // An earlier claim may have left it visible.
        find("coins_granted_text").setActive(false);
        objectivesHandler.processStatus(finished.status);
        sandClockHandler.processStatus(finished.status);
        if (finished.isWon)
        {
            showStars(finished.status.stars);
            report(finished);
            rateManager.checkToDisplay();
        }
    }

    /// <summary>Without anything in its middle the frame is lower.</summary>
    public void adjustHeight(bool isPortrait)
    {
        // activeSelf gives a part's own state, even while the menu around it is hidden. The part
        // "extra_attempts" is switched by QuestFinishedMenu, not here.
        bool hasMiddle = new[] { "rewards", "coins_granted_text", "extra_attempts" }.Any(name => find(name).activeSelf);
        // Upright, 1130 shrinks to 960 when the middle is empty; lying, 900 shrinks to 750.
        find("menu_content").area!.height = isPortrait
            ? HEIGHT.upright - (hasMiddle ? 0 : MIDDLE_HEIGHT.upright)
            : HEIGHT.lying - (hasMiddle ? 0 : MIDDLE_HEIGHT.lying);
    }

    private void showStars(int earned)
    {
        // The stars appear after 0.2, 0.4 and 0.6 seconds. With 2 earned, the first two are white,
        // the third is faint, and the second one plays the jingle; with 0 earned there is no
        // jingle.
        for (int i = 1; i <= STARS; i++)
        {
            SceneObject star = find("star_" + i);
            bool isEarned = earned >= i;
            bool isLast = earned == i;
            // A result shown shortly before may still be animating this star.
            Tweens.cancel(star);
            star.setActive(false);
            // A cancelled animation can leave the star at some size in between.
            star.localScale = Vector3.One;
            star.get<Image>()!.color = isEarned ? STAR_ACTIVE : STAR_INACTIVE;
            Tweens.delayedCall(i * STAR_SECONDS, () =>
            {
                star.setActive(true);
                Tweens.scale(star, new Vector3(STAR_SCALE, STAR_SCALE, 1), STAR_SECONDS).ease(Ease.outQuad).pingPong(2).onComplete(() =>
                {
                    // one for all of them
                    if (isLast)
                    {
                        audioManager.playSound(this, "success_jingle");
                    }
                });
            }, star);
        }
    }

    private void report(FinishedMission won)
    {
        // Needs the client model of the finished game, so show has to run while that game is still
        // active.
        ClientModel table = activeGame.clientModel!;
        analytics.logLevelUp(won.status.questId, won.coins, table);
        // A win without coins counts as a level up and as a completed mission, but not as coins
        // earned.
        if (won.coins > 0)
        {
            analytics.logCoinsEarned(won.status.mission.isQuest() ? "quest_finished_reward" : "daily_mission_reward", won.coins, table);
        }
        statistics.missionCompleted(won.status.mission.gameInfo.gameType);
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
    }

    private void claim()
    {
        // The visible reward is the guard: after the first press it is hidden, and a second press
        // does nothing.
        if (find("rewards").activeSelf)
        {
            coinsAnimation.flyFrom(find("coins"));
            find("rewards").setActive(false);
            // One part of the middle replaces the other, so adjustHeight arrives at the same
            // height as before.
            find("coins_granted_text").setActive(true);
        }
    }

    private SceneObject find(string name) => EngineUtil.findObject(root, name);
}
