/*
 * Builds one item for each quest in the order of the local server's config and fills in progress
 * and locks when a summary is processed. Opening the menu makes the items first and then asks for
 * the summary, because processQuestSummary looks up existing items by quest name. Unlocking does
 * not touch the item itself: it pays, records the unlock and asks for a new summary, which redraws
 * the list.
 */
using core;
using engine;

namespace client;

/// <summary>All quests: where they lead, how far the player is, and what unlocks those that wait for another one.</summary>
public class QuestListMenu(
    InQueue inQueue, ClientSender clientSender, NewContent newContent, ServerComponent localServer, QuestService questService, CoinPayment coinPayment,
    SyncMsgProcessor accountSync, ActiveGame activeGame, MainCamera mainCamera, CoinStatus coinStatus, RaceCard raceCard)
    : Menu("quest_list", "quest_list_menu"), MissionWatcher, FixedTickListener
{
    /// <summary>
    /// The quest's name follows. initList, show and play must build the same key, or a mark that
    /// was dealt with would not be the one displayed.
    /// </summary>
    private const string NEWS = "quest_list_";

    private static readonly Color LOCKED_IMAGE_COLOR = new(1, 1, 1, 0.5f);

    /// <summary>
    /// The config from which the present items were made, null until there was one; localize finds
    /// its items by it.
    /// </summary>
    private QuestConfig? listed;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    private QuestConfig? config => localServer.questManager().questConfig;

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.openMenu("intro")));
        coinStatus.initialize(root);
        raceCard.initializeInList(find("race"));
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        mainCamera.setForMenu();
        initList();
        // Asked at each opening, even when the items are kept, since levels may have been passed
        // meanwhile.
        requestSummary();
        update();
    }

    public override void update()
    {
        raceCard.fillRaceInfo();
        fitDialog("race_and_quests", mostUpright: 1640, mostLying: 940);
    }

    public void fixedTick()
    {
        if (isOpen)
        {
            raceCard.fixedTick();
        }
    }

    public override void localize()
    {
        setText("title", Loc.t("quests.title"));
        setText("no_quests", Loc.t("quests.none"));
        foreach (Quest quest in listed?.quests ?? [])
        {
            find(quest.name).setText("title", Loc.t("quests." + quest.prefab));
            // The number of the quest this one depends on, or 0 if dependsOn leads to none.
            find(quest.name).setText("free_after", Loc.t("quests.free_after", listed!.findQuestByName(quest.dependsOn)?.number ?? 0));
        }
    }

    /// <summary>How the quests stand now.</summary>
    public void processQuestSummary(List<QuestSummary> summary)
    {
        foreach (QuestSummary quest in summary)
        {
            if (find("quests_list").find(quest.questName) is { } item)
            {
                show(item, quest);
            }
        }
    }

    /// <summary>Only when there are other quests than last time.</summary>
    private void initList()
    {
        // Also true while both are null: nothing is built, and the next opening tries again.
        if (listed == config)
        {
            return;
        }
        listed = config;
        find("no_quests").setActive(listed!.order.Count == 0);
        SceneObject list = find("quests_list");
        list.destroyChildren();
        // OfType drops the names for which no quest is found.
        foreach (Quest quest in listed.order.Select(listed.findQuestByName).OfType<Quest>())
        {
            SceneObject item = Resources.blueprint("menu/quest/quest_list_item");
            // The key by which localize and processQuestSummary find the item again.
            item.name = quest.name;
            item.setParent(list, keepWorldPose: false);
            EngineUtil.findObject(item, "image").get<Image>()!.sprite = Resources.texture("menu/quest/" + quest.prefab);
            EngineUtil.findObject(item, "number").setActive(quest.number > 0);
            item.setText("number", $"{quest.number}");
            item.setText("button_unlock", $"{quest.coinsToUnlock}");
            newContent.checkAndDisplay(EngineUtil.findObject(item, "new_content"), NEWS + quest.name);
            EngineUtil.findObject(item, "button_play").onClick(() => play(quest, item));
            EngineUtil.findObject(item, "button_unlock").onClick(() => unlock(quest));
        }
        // New items still lack the texts that only localize sets.
        localize();
    }

    private void requestSummary() => clientSender.sendMessage(new QuestsSummaryMsg(), ClientSender.LOCAL_SERVER);

    private void show(SceneObject item, QuestSummary quest)
    {
        // Either way of opening is enough: the earlier quest passed, or coins paid. This local
        // hides the menu's own isOpen.
        bool isOpen = quest.isDependencyPassed || questService.isQuestUnlocked(quest.questName);
        EngineUtil.findObject(item, "lock").setActive(!isOpen);
        EngineUtil.findObject(item, "free_after").setActive(!isOpen);
        EngineUtil.findObject(item, "unlock_raw").setActive(!isOpen);
        EngineUtil.findObject(item, "progress_holder").setActive(isOpen);
        EngineUtil.findObject(item, "play_raw").setActive(isOpen);
        EngineUtil.findObject(item, "image").get<Image>()!.color = isOpen ? Color.WHITE : LOCKED_IMAGE_COLOR;
        // green is for the one thing to go on with
        EngineUtil.findObject(item, "button_play").get<Button>()!.style = quest.passedLevels > 0 && !quest.isPassed() ? "green" : "blue";
        if (!isOpen)
        {
            // initList sets the marks before it is known which quests are locked, so a locked one
            // is reported as clicked and its mark hidden here.
            newContent.userClickedOnNewContent(NEWS + quest.questName);
            EngineUtil.findObject(item, "new_content").setActive(false);
        }
        item.setText("progress", $"{quest.passedLevels} / {quest.totalLevels}");
        Image bar = EngineUtil.findObject(item, "xp_bar").get<Image>()!;
        // The cast comes before the division, so 3 of 12 levels give 0.25 and not 0.
        bar.fillAmount = (float)quest.passedLevels / quest.totalLevels;
        bar.frame = quest.isPassed() ? "bar_fill_green" : "bar_fill_blue";
    }

    private void play(Quest quest, SceneObject item)
    {
        activeGame.activeQuest = true;
        newContent.userClickedOnNewContent(NEWS + quest.name);
        EngineUtil.findObject(item, "new_content").setActive(false);
        // QuestRoadMenu prefers a quest named in the request to today's road.
        inQueue.post(GameMovesProcedureMessage.openMenu("quest_road", quest.name));
    }

    private void unlock(Quest quest)
    {
        // The unlock is checked first and || then skips the payment, so pressing a button that is
        // still there after the purchase costs nothing more.
        if (questService.isQuestUnlocked(quest.name) || !coinPayment.pay("unlock_quest", quest.coinsToUnlock))
        {
            return;
        }
        questService.unlockQuest(quest.name);
        // Only after unlockQuest, since show asks questService again when the summary is
        // processed.
        requestSummary();
        accountSync.itemPurchased("quest", quest.name);
    }
}
