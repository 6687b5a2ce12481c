/*
 * Shows the result of a match on up to three steps. The steps are built once and used again: each
 * call of display has adjust set place, height, texts and pictures of every step taken, then rise
 * lets it grow from nothing, the lowest place first. The pictures alone are destroyed and made
 * anew each time. The root stays inactive until display, and hide switches it off again.
 */
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>The first three of a match on their steps, readable from both sides of the table.</summary>
public class GuiPodium
{
    private const float STEP_MESH_HEIGHT = 3.7f;
    private const float STEP_WIDTH = 1.081081f;
    private const float NAME_Z = 7;
    private const float POINTS_Z = 4.1f;
    private const float PICTURE_SPACING = 6;
    private const float TEAM_ASIDE = 6;

    /// <summary>So large that it fills the table.</summary>
    private const float SIZE = 2.75f;
    private const float STEP_SECONDS = 0.5f;

    /// <summary>Of the pictures on a step, by their number.</summary>
    private static readonly float[] PICTURE_SIZES = [1, 0.9f, 0.62f, 0.48f];

    /// <summary>
    /// By position: the winner stands highest in the middle, the second at 7, the third at -7. The
    /// length also sets how many steps are built, and METALS needs a colour for each.
    /// </summary>
    private static readonly (float x, float height)[] STEPS = [(0, 5.5f), (7, 4), (-7, 2.5f)];

    private static readonly Color[] METALS = [Color.parse("#FFC42E"), Color.parse("#C3D0EA"), Color.parse("#EE9A5C")];

    private readonly SceneObject[] items = new SceneObject[STEPS.Length];

    private readonly UserInfoService userInfoService;

    public GuiPodium(UserInfoService userInfoService)
    {
        this.userInfoService = userInfoService;
        for (int i = 0; i < items.Length; i++)
        {
            items[i] = Resources.blueprint("table/podium/podium_item");
            items[i].setParent(root, keepWorldPose: false);
        }
        root.localScale = new Vector3(SIZE);
        root.setActive(false);
    }

    public SceneObject root { get; } = Resources.blueprint("table/podium/podium");

    public Camera snapshotCamera => EngineUtil.findObject(root, "snapshot_camera").get<Camera>()!;

    private ParticleEffect confetti => EngineUtil.findObject(root, "confetti").get<ParticleEffect>()!;

    public void hide()
    {
        confetti.stop();
        root.setActive(false);
        // seen for seconds in a whole match
        root.get<MeshRenderer>()!.material.mainTexture!.giveBack();
    }

    public void display(ClientModel model)
    {
        CardModelResult result = model.status!.result;
        for (int position = 0; position < items.Length; position++)
        {
            bool taken = position < result.numTeams();
            items[position].setActive(taken);
            if (taken)
            {
                adjust(position, model, result, result.teamOnPosition(position));
                // With three teams the third starts after 0.5 seconds, the second after 1 and the
                // winner after 1.5; with two teams it is 0.5 and 1.
                rise(position, STEP_SECONDS * (Math.Min(items.Length, result.numTeams()) - position));
            }
        }
        root.setActive(true);
    }

    /// <summary>The winner last, with confetti.</summary>
    private void rise(int position, float delay)
    {
        SceneObject item = items[position];
        // The podium can be displayed again while a step still grows; the old growth must end
        // before the scale starts from zero.
        Tweens.cancel(item);
        item.localScale = Vector3.Zero;
        Sequence rising = Tweens.sequence(item).wait(delay);
        if (position == 0)
        {
            rising.call(confetti.play);
        }
        rising.then(() => Tweens.scale(item, Vector3.One, STEP_SECONDS).ease(Ease.spring));
    }

    private void adjust(int position, ClientModel model, CardModelResult result, int team)
    {
        SceneObject item = items[position];
        (float x, float height) = STEPS[position];
        // Seats without a player info drop out, so the list can be shorter than the team, or
        // empty; a single player's name is then blank.
        List<PlayerInfo> members = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == team)
            .Select(model.playerInfo).OfType<PlayerInfo>()];
        string name = result.teamSize() == 1 ? members.FirstOrDefault()?.name ?? "" : $"{Loc.t("common.team")} {team + 1}";
        // two teams need the room of three
        item.localPosition = item.localPosition with { X = result.teamSize() == 1 ? x : position == 0 ? TEAM_ASIDE : -TEAM_ASIDE };
        // Stretches the mesh to the wanted height: 5.5 / 3.7 makes the winner's about 1.49 times
        // as tall.
        EngineUtil.findObject(item, "cylinders").localScale = new Vector3(STEP_WIDTH, height / STEP_MESH_HEIGHT, STEP_WIDTH);
        EngineUtil.findObject(item, "cylinders").get<MeshRenderer>()!.material.color = METALS[position];
        write(item, "name", name, NAME_Z, 0);
        write(item, "points", FormattableString.Invariant($"{result.teamTotalPoints(team)}"), POINTS_Z, height / 2);
        // The height comes to 2.75 for the first step, 1.1 for the second and -0.55 for the third.
        // A winning team of several gets no wreath.
        showPictures(item, members, height + height / 10 - 3.3f, isWinner: position == 0 && members.Count == 1);
    }

    /// <summary>
    /// Writes the same text on both faces, "1" at -z and "2" at z. A y of 0 leaves the label at the
    /// height it has.
    /// </summary>
    private static void write(SceneObject item, string label, string text, float z, float y)
    {
        foreach ((string side, float at) in new[] { ("1", -z), ("2", z) })
        {
            SceneObject face = EngineUtil.findObject(item, label + side);
            face.get<SceneText>()!.text = text;
            face.localPosition = new Vector3(face.localPosition.X, y > 0 ? y : face.localPosition.Y, at);
        }
    }

    private void showPictures(SceneObject item, List<PlayerInfo> members, float y, bool isWinner)
    {
        // The children are copied to an array first, because destroying them while walking the
        // live list could disturb the loop.
        foreach (SceneObject old in item.children.Where(child => child.name == "podium_item_image").ToArray())
        {
            old.destroy();
        }
        for (int i = 0; i < members.Count; i++)
        {
            SceneObject holder = Resources.blueprint("table/podium/podium_item_image");
            holder.setParent(item, keepWorldPose: false);
            // Sizes exist for one to four members, and the list must not be longer.
            holder.localScale = new Vector3(PICTURE_SIZES[members.Count - 1]);
            // Centres the row around -0.4: a single picture stands there, two stand at -3.4 and
            // 2.6.
            float x = -(members.Count - 1) * PICTURE_SPACING / 2 - 0.4f + PICTURE_SPACING * i;
            foreach ((string side, int sign) in new[] { ("1", -1), ("2", 1) })
            {
                // Each further member lies 0.1 farther out and each frame 0.05 beyond its picture,
                // so overlapping ones never share a plane: the second has 0.1 and 0.15.
                show(holder, "image" + side, userInfoService.findUserImageTexture(members[i].imageId), new(x, y, sign * 0.1f * i));
                show(holder, "frame" + side, Resources.texture("frames/" + members[i].frame), new(x, y, sign * (0.1f * i + 0.05f)));
                EngineUtil.findObject(holder, "wreath" + side).setActive(isWinner);
                EngineUtil.findObject(holder, "wreath" + side).localPosition = new Vector3(x, y, sign * 0.08f);
            }
        }
    }

    private static void show(SceneObject holder, string name, Texture texture, Vector3 at)
    {
        SceneObject picture = EngineUtil.findObject(holder, name);
        picture.get<MeshRenderer>()!.material.mainTexture = texture;
        picture.localPosition = at;
    }
}
