using engine;

namespace client;

/// <summary>A stand of a road as the player sees it: its number and card, and whatever else lies on it. Any road has such stands.</summary>
public class RoadStand(SceneObject point)
{
    private const string LOOKS = "quest/standpoints/";
    private const int STARS = 3;
    private const int MOST_ICONS = 3;

    public SceneObject card { get; } = EngineUtil.findObject(point, "card");

    private SceneObject number { get; } = EngineUtil.findObject(point, "number");
    private SceneObject bigNumber { get; } = EngineUtil.findObject(point, "big_number");

    /// <summary>How a level's card looks while it waits for the one before, can be played, or is won.</summary>
    public enum State { LOCKED, CURRENT, PASSED }

    public void setNumber(int shown)
    {
        number.get<SceneText>()!.text = bigNumber.get<SceneText>()!.text = $"{shown}";
    }

    /// <summary>An open level without icons has room for a big one.</summary>
    public void showNumber(bool isBig)
    {
        number.setActive(!isBig);
        bigNumber.setActive(isBig);
    }

    public void show(State state)
    {
        card.get<MeshRenderer>()!.material = Resources.material(LOOKS + state switch
        {
            State.LOCKED => "quest_locked_m",
            State.CURRENT => "quest_current_m",
            _ => "quest_passed_m",
        });
        ParticleEffect sparks = card.get<ParticleEffect>()!;
        sparks.stop();
        if (state == State.CURRENT)
        {
            sparks.play();
        }
    }

    /// <param name="won">Null for none, not even empty ones.</param>
    public void showStars(int? won)
    {
        SceneObject stars = EngineUtil.findObject(point, "stars");
        stars.setActive(won != null);
        for (int star = 0; star < STARS; star++)
        {
            EngineUtil.findObject(stars, "star" + star).get<MeshRenderer>()!.material =
                Resources.material(LOOKS + (star < won ? "quest_star" : "quest_star_inactive"));
        }
    }

    /// <summary>One to three, or none.</summary>
    public void showIcons(IReadOnlyList<string> resources)
    {
        for (int count = 1; count <= MOST_ICONS; count++)
        {
            SceneObject group = EngineUtil.findObject(point, "objective" + count);
            group.setActive(count == resources.Count);
            for (int icon = 0; icon < count && count == resources.Count; icon++)
            {
                EngineUtil.findObject(group, "icon" + icon).get<MeshRenderer>()!.material.mainTexture = Resources.texture(resources[icon]);
            }
        }
    }
}
