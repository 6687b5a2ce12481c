using core;
using engine;

namespace client;

/// <summary>How many levels of all quests are won, on the card of the start screen that has room for it.</summary>
public class QuestProgress(ClientSender clientSender) : MissionWatcher
{
    private Label[] labels = [];

    public void initialize(IEnumerable<SceneObject> cards) =>
        labels = [.. cards.Select(card => card.find("progress")?.get<Label>()).OfType<Label>()];

    public void ask()
    {
        if (labels.Length > 0)
        {
            clientSender.sendMessage(new QuestsSummaryMsg(), ClientSender.LOCAL_SERVER);
        }
    }

    public void processQuestSummary(List<QuestSummary> summary)
    {
        foreach (Label label in labels)
        {
            label.text = $"{summary.Sum(quest => quest.passedLevels)} / {summary.Sum(quest => quest.totalLevels)}";
        }
    }
}
