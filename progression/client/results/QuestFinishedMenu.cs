/*
 * Shows how a quest level ended and sells a continuation after a loss. missionFinished keeps the
 * result, lets the panel show it and asks the mission whether it allows an extension. If so, the
 * table is only paused, so that buy can wake it; a loss without an offer stops the game on the
 * local server. buy takes the coins first, then sends the extension and resumes the table a little
 * later.
 */
using core;
using engine;

namespace client;

/// <summary>A level of a quest is won, or lost for now: then the player can buy more time, matches or moves.</summary>
public class QuestFinishedMenu(
    MissionResultPanel panel, MissionTable table, InQueue inQueue, ClientSender clientSender, ActiveGame activeGame, CoinPayment coinPayment,
    PricingManager pricingManager)
    : Menu("quest_finished_menu", "quest_finished_menu"), MissionWatcher
{
    private const string EXTENSION = "quest_extension";
    /// <summary>
    /// Handed to pricingManager along with the name; the price shown and paid is the one it
    /// returns.
    /// </summary>
    private const int EXTENSION_COINS = 25;
    private const int MORE_SECONDS = 30;
    private const int MORE_MOVES = 10;

    /// <summary>Until the player sees the table again.</summary>
    private const float RESUME_SECONDS = 1.5f;

    private FinishedMission? result;
    /// <summary>
    /// True from a loss that can be extended until the extension is paid.
    /// </summary>
    private bool isOffered;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    private int extensionCoins => pricingManager.coins(EXTENSION, EXTENSION_COINS);

    public override void initialize()
    {
        base.initialize();
        panel.initialize(root, "quest_mission_status");
        onClick("back_button", () => inQueue.post(GameMovesProcedureMessage.exitGame()));
        onClick("next_button", () => inQueue.post(GameMovesProcedureMessage.exitGame(result!.nextMissionId)));
        onClick("retry_button", () => table.retry(result!.status.missionId));
        onClick("button_attempts", buy);
    }

    public override void localize()
    {
        panel.localize();
        setText("retry_button", Loc.t(result?.isWon == false ? "common.retry" : "common.replay"));
        if (result is { } shown)
        {
            // Needs a result, since the offer depends on the limits of its mission.
            find("extra_attempts").setText("text", $"{Loc.t("quest.continue_playing")}\n{offer(shown.status.mission.missionConstraints)}");
        }
        find("extra_attempts").setText("button_attempts", $"{extensionCoins} x");
    }

    public override void update() => panel.adjustHeight(isPortrait);

    public void missionFinished(FinishedMission finished)
    {
        if (!finished.status.mission.isQuest())
        {
            return;
        }
        result = finished;
        isOffered = !finished.isWon && finished.status.mission.allowsExtension(finished.status.secondTry);
        panel.show(finished);
        find("retry_button").get<Button>()!.style = finished.isWon ? "secondary" : "green";
        find("extra_attempts").setActive(isOffered);
        // panel.show has set only the panel's texts; the retry button and the offer depend on the
        // new result as well.
        localize();
        if (isOffered)
        {
            table.pause();
        }
        else if (!finished.isWon)
        {
            clientSender.sendMessage(new StopGameMove { gameId = activeGame.gameId }, ClientSender.LOCAL_SERVER);
        }
    }

    private void buy()
    {
        // A payment that fails leaves the offer open, so the player can press again. Nothing is
        // charged without an offer.
        if (!isOffered || !coinPayment.pay(EXTENSION, extensionCoins))
        {
            return;
        }
        // Cleared as soon as the coins are paid, so that a second press can't pay again for the
        // same loss.
        isOffered = false;
        // Taken now, because another game may be active after the 1.5 seconds, and resume has to
        // reach the one that was paused.
        int gameId = activeGame.gameId;
        Tweens.delayedCall(RESUME_SECONDS, () => table.resume(gameId));
        LocalMissionStatus status = result!.status;
        clientSender.sendMessage(new ExtendMissionMsg
        {
            missionId = status.missionId, secondTry = status.secondTry, extension = extension(status.mission.missionConstraints), mission = status.mission,
        }, ClientSender.LOCAL_SERVER);
    }

    /// <summary>
    /// The time limit is looked at first: a mission with one gets 30 seconds even if it limits
    /// matches too. Otherwise it gets 1 match, or 10 moves.
    /// </summary>
    private static int extension(MissionConstraints constraints) =>
        constraints.hasTimeLimit() ? MORE_SECONDS : constraints.isMatchAttempts() ? 1 : MORE_MOVES;

    /// <summary>
    /// Goes through the same cases in the same order as extension, so the text promises what buy
    /// sends. A change to one needs the same change to the other.
    /// </summary>
    private static string offer(MissionConstraints constraints) =>
        constraints.hasTimeLimit() ? Loc.t("quest.get_extra_time", MORE_SECONDS)
        : constraints.isMatchAttempts() ? Loc.t("quest.get_extra_match")
        : Loc.t("quest.get_extra_moves", MORE_MOVES);
}
