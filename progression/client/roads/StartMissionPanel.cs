/*
 * Fills and shows the panel that stands before a level. open stores the action that starts the
 * level, sizes the panel to its rows, fills in objectives, players, attempts and fee, and only
 * then makes it visible; close hides it and drops the action. The two buttons are wired once in
 * the constructor, and localize sets the texts that don't depend on the level.
 */
using core;
using engine;

namespace client;

/// <summary>What a level asks for and what it costs, with the button that starts it.</summary>
public class StartMissionPanel
{
    /// <summary>
    /// The panel has to hold this many objects, objective0 to objective2, since open looks each of
    /// them up.
    /// </summary>
    private const int MOST_OBJECTIVES = 3;
    private const float HEIGHT = 400;
    private const float ROW_HEIGHT = 115;

    /// <summary>With two rows there is a little more air.</summary>
    private const float TWO_ROWS_HEIGHT = 20;
    private const float BUTTONS = 45;
    private const float BUTTONS_BELOW_TWO_ROWS = 60;

    private readonly SceneObject panel;
    private Action play = () => { };

    public StartMissionPanel(SceneObject menu, Action cancel)
    {
        panel = EngineUtil.findObject(menu, "start_mission");
        // The click reads the field when it happens, so it runs the action of the last open;
        // handing over play itself would tie the button to the empty one.
        EngineUtil.findObject(panel, "button_play").onClick(() => play());
        EngineUtil.findObject(panel, "button_cancel").onClick(cancel);
    }

    public bool isOpen => panel.activeInHierarchy;

    public void close()
    {
        panel.setActive(false);
        // nobody starts a level twice
        play = () => { };
    }

    public void localize()
    {
        panel.setText("button_play", Loc.t("common.play"));
        panel.setText("button_cancel", Loc.t("common.cancel"));
        panel.setText("maximum_text", Loc.t("mission.maximum"));
        panel.setText("entry_fee_text", Loc.t("mission.entry_fee"));
        panel.setText("free_text", Loc.t("mission.free"));
    }

    public void open(LocalMissionStatus status, int entryFee, Action play)
    {
        this.play = play;
        LocalMission mission = status.mission;
        int objectives = status.objectives.Count;
        int rows = objectives + (panel.showAdvice(status) ? 1 : 0);
        panel.setText("title", Loc.t("quests.level", mission.generalInfo.questOrderNumber + 1));
        // Advice takes up a row like an objective. One objective with advice makes two rows, 400 +
        // 115 * 2 + 20 = 650; three rows give 745.
        panel.area!.height = HEIGHT + ROW_HEIGHT * rows + (rows == 2 ? TWO_ROWS_HEIGHT : 0);
        Area buttons = EngineUtil.findObject(panel, "buttons").area!;
        buttons.anchoredPosition = buttons.anchoredPosition with { Y = rows == 2 ? BUTTONS_BELOW_TWO_ROWS : BUTTONS };
        for (int row = 0; row < MOST_OBJECTIVES; row++)
        {
            SceneObject holder = EngineUtil.findObject(panel, "objective" + row);
            // Holders beyond the objectives are hidden, or those of an earlier level would still
            // show.
            holder.setActive(row < objectives);
            if (row < objectives)
            {
                LocalObjectiveStatus objective = status.objectives[row];
                holder.setText("title", objective.title);
                EngineUtil.findObject(holder, "icon").get<Image>()!.sprite = Resources.texture(objective.iconResource);
            }
        }
        panel.setText("num_players", players(status));
        EngineUtil.findObject(panel, "attempts_section").setActive(mission.isQuest());
        panel.setText("attempts_text", attempts(mission.missionConstraints));
        EngineUtil.findObject(panel, "free_text").setActive(entryFee == 0);
        EngineUtil.findObject(panel, "entry_coins_holder").setActive(entryFee > 0);
        panel.setText("coins", $"{entryFee} x");
        panel.setActive(true);
    }

    private static string players(LocalMissionStatus status)
    {
        // Four players in teams give the key game_menu.2vs2.
        int players = status.mission.gameInfo.numPlayers;
        return status.gameType?.isForTeams() == true ? Loc.t($"game_menu.{players / 2}vs{players / 2}") : Loc.t("common.players", players);
    }

    /// <summary>
    /// The first match wins: a limit on matches goes before one on moves, and without either above
    /// 0 a dash is shown.
    /// </summary>
    private static string attempts(MissionConstraints limits) => limits switch
    {
        { maxMatchAttempts: 1 } => Loc.t("mission.x_match"),
        { maxMatchAttempts: > 0 } => Loc.t("mission.x_matches", limits.maxMatchAttempts),
        { maxMoveAttempts: > 0 } => Loc.t("mission.x_moves", limits.maxMoveAttempts),
        _ => "–",
    };
}
