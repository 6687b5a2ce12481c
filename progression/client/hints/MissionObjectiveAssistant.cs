/*
 * Decides when a hint for a mission objective may appear and plays it. available() and display()
 * both rely on find(), which pairs the panel of an open objective with a card to play. A game
 * supplies the two abstract methods: which objectives it helps with, and which card serves one.
 */
using core;
using engine;

namespace client;

/// <summary>Lets an open objective pulse together with a card that serves it. Each game finds the card.</summary>
public abstract class MissionObjectiveAssistant(string name, AssistantServices services, ClientLocalMissionPool missionPool)
    : Assistant(name, services)
{
    private const int MOST_TIMES = 3;
    private const int PAUSE_MS = 30000;
    private const int PASSES = 6;

    protected abstract bool isHelpedWith(MissionObjective objective);

    /// <summary>Null when none can be played now.</summary>
    protected abstract SceneObject? findObjectiveCard(MissionObjective objective);

    protected override long waitBeforeDisplay() => 2500;

    /// <summary>
    /// At most three times in all, and not again within 30 seconds.
    /// </summary>
    protected override bool available() => services.usage.numTimesUsed(name) < MOST_TIMES && !isShownWithin(PAUSE_MS)
        && find() != null && services.userJourney.isAtTable;

    protected override long display()
    {
        // Searched anew, since card or panel may have gone since available() was asked; then
        // nothing pulses.
        if (find() is not ({ } panel, { } card))
        {
            return 0;
        }
        IconButtonAssistant.pulse(panel, 1.3f, 0.15f);
        Tweens.scale(card, card.localScale * 1.1f, 0.15f).pingPong(PASSES);
        return 1000;
    }

    /// <summary>There is nothing but the objective and the card.</summary>
    protected override void setActive(bool active)
    {
    }

    private (SceneObject panel, SceneObject card)? find()
    {
        if (activeGame.clientModel is not { isMission: true } table || missionPool.findMissionStatus(table.missionId) is not { } mission)
        {
            return null;
        }
        // The index counts completed objectives too, because the panels are named by position: if
        // the first is done and the second open, the panel is objective1. Without a card for this
        // objective, later ones aren't tried.
        int index = mission.objectives.FindIndex(each => !each.completed && isHelpedWith(each.objective));
        return index >= 0 && findObjectiveCard(mission.objectives[index].objective) is { } card
            && MenuButtonAssistant.findButton(table.isQuest ? "quest_mission_status" : "daily_mission_status", $"objective{index}") is { } panel
                ? (panel, card)
                : null;
    }
}
