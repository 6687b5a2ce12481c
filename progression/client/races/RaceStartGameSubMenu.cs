/*
 * Fills and shows the panel for one level of the race. activateStartLevelMenu checks that the
 * level may be played, keeps its number, sets up raceRetrySection for it and splits the other
 * seats into opponents and teammates, which show then puts into rows. initialize must run first,
 * because the other methods work on startGameMenu.
 */
using core;
using engine;

namespace client;

/// <summary>Who plays in a level of the race, the player's best score there, and the button that starts it.</summary>
public class RaceStartGameSubMenu(UserInfoService userInfoService, RaceManager raceManager, RaceRetrySection raceRetrySection, GameConfigs games)
{
    private SceneObject startGameMenu = null!;
    /// <summary>
    /// Counted from 0, while the title shows level + 1. It keeps its value after the panel closes,
    /// so localize can run at any time after initialize.
    /// </summary>
    private int level;

    public bool isActive => startGameMenu.activeInHierarchy;

    public void initialize(SceneObject menu)
    {
        startGameMenu = EngineUtil.findObject(menu, "start_level");
        EngineUtil.findObject(startGameMenu, "button_cancel").onClick(() => setActive(false));
        raceRetrySection.initialize(startGameMenu);
    }

    public void localize()
    {
        startGameMenu.setText("title", Loc.t("quests.level", level + 1));
        startGameMenu.setText("button_cancel", Loc.t("common.cancel"));
        startGameMenu.setText("opponents_text", Loc.t("race.opponents"));
        startGameMenu.setText("teammates_text", Loc.t("race.teammates"));
        startGameMenu.setText("level_score_title", Loc.t("race.level_score"));
    }

    public void setActive(bool active) => startGameMenu.setActive(active);

    public void update() => raceRetrySection.update();

    /// <summary>Nothing opens for a level that the race doesn't have, or that waits for the one before.</summary>
    public void activateStartLevelMenu(int levelOrderNum)
    {
        RaceLocalScores scores = raceManager.raceScores();
        // The level must exist in the race and in the scores, and those before it need points.
        // Level 2 opens only if the scores of levels 0 and 1 are above 0; level 0 waits for none.
        if (raceManager.findRace()?.levels.ElementAtOrDefault(levelOrderNum) is not { } found || levelOrderNum >= scores.scores.Count
            || scores.scores.Take(levelOrderNum).Any(before => before.score <= 0))
        {
            return;
        }
        level = levelOrderNum;
        // Comes after level is set, because the title contains its number.
        localize();
        raceRetrySection.setUp(level, justFailed: false, leavePreviousGame: false);
        // In a team game the even seats play with the player: of 4 players, seat 2 is a teammate
        // and seats 1 and 3 are opponents. Otherwise seats 1 to 3 are all opponents and the
        // teammates section is hidden.
        bool isTeamGame = games.typeOf(found.gameType)?.isForTeams(found.additionalInfo) == true;
        // the player has seat 0
        ILookup<bool, string> players = Enumerable.Range(1, Math.Max(0, found.numPlayers - 1))
            .ToLookup(seat => isTeamGame && seat % 2 == 0, seat => found.opponents.ElementAtOrDefault(seat) ?? "");
        show("opponents", "opponent_", [.. players[false]]);
        show("teammates", "teammate_", [.. players[true]]);
        EngineUtil.findObject(startGameMenu, "level_score_section").setActive(scores.levelPoints(level) > 0);
        startGameMenu.setText("level_score_points", $"{scores.levelPoints(level)}");
        setActive(true);
    }

    private void show(string section, string row, string[] avatars)
    {
        SceneObject holder = EngineUtil.findObject(startGameMenu, section + "_section");
        holder.setActive(avatars.Length > 0);
        // The layout decides how many rows there are: counting ends at the first number without a
        // row. Rows beyond the players are hidden, and players beyond the rows don't appear.
        for (int i = 0; holder.find(row + i) is { } place; i++)
        {
            place.setActive(i < avatars.Length);
            if (i < avatars.Length)
            {
                // A seat without a known avatar still gets its row, with the default picture,
                // frame 1 and no name.
                ComputerPlayer? player = ComputerPlayer.computerPlayerByAvatar(avatars[i]);
                userInfoService.adjustProfileImage(EngineUtil.findObject(place, "profile_image"), player?.imageId ?? "default", player?.frame ?? "1");
                place.setText("name", player?.name ?? "");
            }
        }
    }
}
