namespace client;

/// <summary>The player's finger on the road of a race: it opens levels.</summary>
public class RaceDragListener(RaceRoadMenu raceRoadMenu, RaceRoadController raceRoadController, ClickedObject clicked)
    : RoadDragListener<RaceCardScript>(clicked)
{
    protected override bool isActive => raceRoadMenu.isOpen && !raceRoadMenu.isMenuBlockingDragProcedure();
    protected override bool canOpen(RaceCardScript card) => !card.isLocked;
    protected override void open(RaceCardScript card) => raceRoadMenu.activateStartLevelMenu(card.levelOrderNum);
    protected override void walk(float diff) => raceRoadController.addCameraDistance(diff);
}
