using System.Numerics;
using core;

namespace client;

/// <summary>The road of the race: shows how far the player is and keeps the camera on the level reached. Main thread only.</summary>
public class RaceRoadController(QuestCameraController roadCameraController, RoadView roadView) : OrientationChangeListener
{
    /// <summary>Quests have their road elsewhere; both may be there at once.</summary>
    private static readonly Vector3 PLACE = new(-3500, 0, 0);

    private Road? road;
    private string environment = "";
    private bool isActive;

    /// <summary>The stands of the first level and of the one where the camera rests.</summary>
    private int startingPoint, pointReached;

    /// <summary>Nothing of the road is still being made.</summary>
    public bool isShown => road?.isShown == true;

    /// <summary>The road itself stays for the next race in the same scenery.</summary>
    public void openRace(RaceConfiguration race)
    {
        if (road == null || environment != race.environment)
        {
            road?.destroy();
            (road, environment) = (new Road("quest/" + race.environment, PLACE), race.environment);
        }
        // a race that is too long for the road begins earlier on it
        int levels = Math.Min(race.levels.Count, road.numStands);
        startingPoint = pointReached = Math.Clamp(race.startingPoint, 0, road.numStands - levels);
        road.showStands(startingPoint, levels);
        for (int level = 0; level < levels; level++)
        {
            RoadStand stand = road.stand(startingPoint + level);
            stand.setNumber(level + 1);
            stand.showStars(null);
            stand.showIcons([]);
            scriptOf(stand).levelOrderNum = level;
        }
        roadCameraController.loadQuest(road.scene, levels, startingPoint);
        isActive = true;
    }

    /// <summary>A level opens when the one before is passed; the camera rests on the last open one.</summary>
    public void processScores(RaceLocalScores scores)
    {
        if (road == null)
        {
            return;
        }
        bool isOpen = true;
        for (int level = 0; level < scores.scores.Count && startingPoint + level < road.numStands; level++)
        {
            bool isPassed = scores.levelPoints(level) > 0;
            RoadStand stand = road.stand(startingPoint + level);
            scriptOf(stand).isLocked = !isOpen;
            stand.show(isPassed ? RoadStand.State.PASSED : isOpen ? RoadStand.State.CURRENT : RoadStand.State.LOCKED);
            stand.showNumber(isBig: isOpen);
            pointReached = isOpen ? startingPoint + level : pointReached;
            isOpen = isPassed;
        }
        adjustCamera();
    }

    public void positionToLevel(int levelOrderNum)
    {
        pointReached = startingPoint + levelOrderNum;
        adjustCamera();
    }

    /// <summary>The player sees it, and its camera follows his finger.</summary>
    public void setActive(bool active)
    {
        isActive = active;
        if (active && road != null)
        {
            roadView.show(road, QuestController.DEFAULT_COLOR);
        }
        else
        {
            roadView.hide(road);
        }
    }

    /// <inheritdoc cref="QuestCameraController.walk"/>
    public void addCameraDistance(float diff)
    {
        if (isActive)
        {
            roadCameraController.walk(diff);
        }
    }

    public void orientationChange(Orientation orientation)
    {
        if (isActive)
        {
            roadCameraController.repositionCamera();
        }
    }

    private void adjustCamera()
    {
        if (isActive)
        {
            roadCameraController.adjustCameraToPoint(pointReached);
        }
    }

    private static RaceCardScript scriptOf(RoadStand stand) => stand.card.get<RaceCardScript>() ?? stand.card.add(new RaceCardScript());
}
