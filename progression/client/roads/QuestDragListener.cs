/*
 * Routes touches on a road's cards to QuestRoadMenu, as a chest or as a level, and drags to
 * QuestController as camera steps. Both are off while the start panel is open or a level is about
 * to begin.
 */
namespace client;

/// <summary>The player's finger on the road of missions: it opens levels and chests.</summary>
public class QuestDragListener(QuestRoadMenu questRoadMenu, QuestController questController, ClickedObject clicked)
    : RoadDragListener<QuestCardScript>(clicked)
{
    protected override bool isActive => questRoadMenu.isOpen && !questRoadMenu.isMenuBlockingDragProcedure();

    /// <summary>
    /// Null fails both patterns, so a card without a status stays shut; the ! operators in open
    /// rest on this.
    /// </summary>
    protected override bool canOpen(QuestCardScript card) => card.mission != null
        && (card.isChest ? card.status is { completed: true, treasureTaken: false } : card.status is { isLocked: false });

    protected override void open(QuestCardScript card)
    {
        if (card.isChest)
        {
            questRoadMenu.openChest(card.status!);
        }
        else
        {
            questRoadMenu.activateStartMissionMenu(card.mission!, card.status!);
        }
    }

    protected override void walk(float diff) => questController.addCameraDistance(diff);
}
