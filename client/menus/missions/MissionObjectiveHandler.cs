/*
 * Draws the state of a mission's objectives into a fixed row of slots in a menu. initialize looks
 * up the slots and must come before processStatus, which without them draws nothing. Each new
 * status is then drawn as a whole: slots without an objective are hidden, the others get icon,
 * points, ring and, for match objectives, the points still missing.
 */
using core;
using engine;

namespace client;

/// <summary>Shows the objectives of a mission as rings that fill up, for as many as the menu has room for.</summary>
/// <param name="shouldLinkToHelp">A press on one explains them all.</param>
public class MissionObjectiveHandler(InQueue inQueue, bool shouldLinkToHelp)
{
    private const float FILL_SECONDS = 0.35f;

    private static readonly Color COMPLETED = Color.parse("#5FD582");
    private static readonly Color MATCH_FAILED = new(0.8f, 0, 0);
    private static readonly Color MATCH_SUCCESS = new(0, 0.8f, 0);
    private static readonly Color MATCH_RUNNING = new(1, 0.6f, 0);

    private SceneObject[] objectives = [];

    public void initialize(SceneObject holder, int numObjectives)
    {
        // The slots must be named objective0, objective1 and so on, without a gap.
        objectives = [.. Enumerable.Range(0, numObjectives).Select(number => EngineUtil.findObject(holder, "objective" + number))];
        if (shouldLinkToHelp)
        {
            Array.ForEach(objectives, objective => objective.onClick(() => inQueue.post(GameMovesProcedureMessage.openMenu("objectives_help"))));
        }
    }

    public void processStatus(LocalMissionStatus status)
    {
        for (int i = 0; i < objectives.Length; i++)
        {
            // With three slots and two objectives the third slot is hidden; objectives beyond the
            // last slot aren't shown.
            bool isAsked = i < status.objectives.Count;
            objectives[i].setActive(isAsked);
            if (isAsked)
            {
                processObjective(objectives[i], status.objectives[i], status.completed || status.failed);
            }
        }
    }

    private static void processObjective(SceneObject slot, LocalObjectiveStatus status, bool isFinished)
    {
        // Without an icon of its own the slot keeps the picture it had.
        if (status.iconResource.Length > 0)
        {
            image(slot, "icon").sprite = Resources.texture(status.iconResource);
        }
        slot.setText("points", $"{status.points} / {status.targetPoints}");
        // what must not happen counts as reached only at the end
        bool mustStayBelow = status.objective is MissionLessThanObjective;
        // An ordinary objective turns green as soon as it is completed. One that must stay below a
        // limit can still be broken, so it stays white until the mission is completed or failed.
        image(slot, "circle_bg").color = status.completed && (isFinished || !mustStayBelow) ? COMPLETED : Color.WHITE;
        EngineUtil.findObject(slot, "circle").setActive(!mustStayBelow);
        EngineUtil.findObject(slot, "negative_circle").setActive(mustStayBelow);
        // This ring jumps to its value, while the ordinary one below glides there.
        image(slot, "negative_circle").fillAmount = status.progress;
        fill(image(slot, "circle"), status.progress);
        // The cast gives null for other kinds of objectives, and that hides the match display.
        showMatch(EngineUtil.findObject(slot, "match"), status.objective as MissionMatchPointsObjective);
    }

    private static void fill(Image circle, float progress)
    {
        // An older animation would go on writing the same fill amount against the new one.
        Tweens.cancel(circle.owner);
        if (circle.fillAmount != progress)
        {
            // Starts from what is visible now, so a status that arrives halfway through continues
            // without a jump.
            Tweens.value(circle.fillAmount, progress, FILL_SECONDS, value => circle.fillAmount = value, circle.owner).ease(Ease.inQuad);
        }
    }

    /// <summary>How many points the running match still has to bring: neither less nor more.</summary>
    private static void showMatch(SceneObject match, MissionMatchPointsObjective? objective)
    {
        match.setActive(objective != null);
        if (objective != null)
        {
            int missing = objective.targetMatchPoints - objective.matchPoints;
            match.setText("match_points", missing.ToString());
            // For a target of 10, 7 points leave 3 in orange, 10 leave 0 in green, and 12 give -2
            // in red, as points can be too many as well.
            image(match, "circle").color = missing switch { > 0 => MATCH_RUNNING, 0 => MATCH_SUCCESS, _ => MATCH_FAILED };
        }
    }

    private static Image image(SceneObject holder, string name) => EngineUtil.findObject(holder, name).get<Image>()!;
}
