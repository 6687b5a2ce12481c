/*
 * Fills the objective slots of a mission menu from a mission's status. initialize() looks up the
 * slots once, and each processStatus() then updates them by position. A slot shows icon, points
 * and progress; objectives of the less-than kind use a second circle, and match objectives also
 * show what the present match still lacks.
 */
using core;
using engine;

namespace client;

/// <summary>Draws the objectives of a mission: a ring for each, with its sign and its points.</summary>
/// <param name="shouldLinkToHelp">A press on one explains them all.</param>
public class MissionObjectiveHandler(InQueue inQueue, bool shouldLinkToHelp)
{
    private static readonly Color MATCH_COLOR_FAILED = new(0.8f, 0, 0, 1);
    private static readonly Color MATCH_COLOR_SUCCESS = new(0, 0.8f, 0, 1);
    private static readonly Color MATCH_COLOR_RUNNING = new(1, 0.6f, 0, 1);

    private static readonly Color DONE = Color.parse("#5FD582");

    private SceneObject[] objectives = [];

    public void initialize(SceneObject holder, int numObjectives)
    {
        // The slots must be named objective0, objective1 and so on. Until this has run the array
        // is empty and processStatus() draws nothing.
        objectives = [.. Enumerable.Range(0, numObjectives).Select(i => EngineUtil.findObject(holder, "objective" + i))];
        foreach (SceneObject objective in objectives.Where(_ => shouldLinkToHelp))
        {
            objective.onClick(() => inQueue.post(GameMovesProcedureMessage.openMenu("objectives_help")));
        }
    }

    public void processStatus(LocalMissionStatus status)
    {
        for (int i = 0; i < objectives.Length; i++)
        {
            // With two slots and one objective the second slot is hidden; a third objective would
            // have no slot and isn't drawn.
            objectives[i].setActive(i < status.objectives.Count);
            if (i < status.objectives.Count)
            {
                processObjective(i, status.objectives[i], status.completed || status.failed);
            }
        }
    }

    private void processObjective(int pos, LocalObjectiveStatus status, bool isFinished)
    {
        SceneObject slot = objectives[pos];
        // Without an icon resource the slot keeps the sprite it has.
        if (status.iconResource.Length > 0)
        {
            image(slot, "icon").sprite = Resources.texture(status.iconResource);
        }
        slot.setText("points", $"{status.points} / {status.targetPoints}");
        bool isLessThan = status.objective is MissionLessThanObjective;
        (SceneObject circle, SceneObject negativeCircle) = (EngineUtil.findObject(slot, "circle"), EngineUtil.findObject(slot, "negative_circle"));
        circle.setActive(!isLessThan);
        // Both circles get the progress, but just one is visible, so a slot can change its kind
        // with the next status.
        negativeCircle.setActive(isLessThan);
        negativeCircle.get<Image>()!.fillAmount = status.progress;
        circle.turnRing(status.progress);
        // A completed less-than objective stays white until the whole mission is completed or has
        // failed; others take the DONE colour as soon as they are completed.
        image(slot, "circle_bg").color = status.completed && (isFinished || !isLessThan) ? DONE : Color.WHITE;
        // For an objective of another kind the cast gives null, which hides the match part.
        showMatch(EngineUtil.findObject(slot, "match"), status.objective as MissionMatchPointsObjective);
    }

    /// <summary>What is still missing in the game that runs.</summary>
    private static void showMatch(SceneObject match, MissionMatchPointsObjective? objective)
    {
        match.setActive(objective != null);
        if (objective != null)
        {
            // The target must be met exactly: for 30, a match with 25 points shows 5 as running,
            // 30 shows 0 as success, and 32 shows -2 as failed.
            int missing = objective.targetMatchPoints - objective.matchPoints;
            match.setText("match_points", missing.ToString());
            image(match, "circle").color = missing > 0 ? MATCH_COLOR_RUNNING : missing == 0 ? MATCH_COLOR_SUCCESS : MATCH_COLOR_FAILED;
        }
    }

    private static Image image(SceneObject holder, string name) => EngineUtil.findObject(holder, name).get<Image>()!;
}
