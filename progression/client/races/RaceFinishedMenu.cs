/*
 * Takes the end of a watched race game, has RaceManager record the points and then fills this menu
 * with the outcome. Recording comes first, because the best score, the total and the price of
 * another try are all read back from RaceManager. If the score is refused, the player gets a
 * message and leaves the table instead. The level and score of the last accepted game stay in
 * fields, from which localize can write the texts again.
 */
using core;

namespace client;

/// <summary>After a level of the race, over its table: the points, which count already, and the ways on.</summary>
public class RaceFinishedMenu(
    RaceManager raceManager, InQueue inQueue, Analytics analytics, CoinStatus coinStatus, RaceRetrySection raceRetrySection)
    : Menu("race_finished_menu", "race_finished_menu"), TableWatcher
{
    /// <summary>
    /// Counted from 0; the title shows one more.
    /// </summary>
    private int level;
    private int score;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    /// <summary>
    /// A level without points is lost, which is also how RaceManager counts attempts.
    /// </summary>
    private bool isFailed => score <= 0;

    public override void initialize()
    {
        base.initialize();
        coinStatus.initialize(root);
        raceRetrySection.initialize(root);
        onClick("back_button", () => inQueue.post(GameMovesProcedureMessage.exitGame()));
        // Names the following level, counted from 0. The button is hidden after a loss and on the
        // last level.
        onClick("next_button", () => inQueue.post(GameMovesProcedureMessage.exitGame(level + 1)));
    }

    public override void localize()
    {
        setText("title", Loc.t("quests.level", level + 1));
        setText("level_outcome_text", Loc.t(isFailed ? "common.you_lost" : "common.you_won"));
        setText("level_score_title", Loc.t("race.level_score"));
        setText("total_score_title", Loc.t("race.total_score"));
        setText("back_button", Loc.t("common.back"));
        setText("next_button", Loc.t("common.next"));
        // Already includes this try; 0 when the level has no stored score.
        setText("level_score_best_points", Loc.t("race.best_score", raceManager.raceScores().scores.ElementAtOrDefault(level)?.score ?? 0));
    }

    public override void update() => raceRetrySection.update();

    /// <summary>The score is safe before anybody presses anything.</summary>
    public void finished(FinishedGame game)
    {
        if (!game.table.isRace || !game.isWatched)
        {
            return;
        }
        int points = game.table.status!.result.teamTotalPoints(0);
        analytics.logRaceWin(game.table);
        // Refused when the stored scores belong to another race by now or lack this level.
        if (raceManager.processLevelScore(game.table.raceId, game.table.raceLevelNum, points))
        {
            activateLevelFinishedMenu(game.table.raceLevelNum, points);
            return;
        }
        inQueue.post(new UiMessage(Loc.t("race.finished")));
        inQueue.post(GameMovesProcedureMessage.exitGame());
    }

    private void activateLevelFinishedMenu(int finishedLevel, int points)
    {
        (level, score) = (finishedLevel, points);
        RaceLocalScores scores = raceManager.raceScores();
        // Has to follow the new level and score, which its texts use.
        localize();
        find("success_back").setActive(!isFailed);
        find("level_failed_image").setActive(isFailed);
        // With 10 levels the last is number 9, and 9 + 1 < 10 fails, so there is no way on.
        find("next_button").setActive(!isFailed && level + 1 < scores.scores.Count);
        setText("level_score_points", $"{score}");
        setText("total_score_points", $"{scores.totalScore()}");
        // The best score is worth a line only where it differs from this one.
        find("level_score_best_points").setActive(scores.levelPoints(level) != score);
        // The price follows the attempts just recorded: a loss at the first try leaves them at 0,
        // so the button costs nothing.
        raceRetrySection.setUp(level, isFailed, leavePreviousGame: true);
    }
}
