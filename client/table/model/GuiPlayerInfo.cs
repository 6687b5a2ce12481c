using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>The plate at a seat: picture in its frame, points, timer ring, pet and what the player says.</summary>
public class GuiPlayerInfo
{
    public const int MAX_TIMER_VALUE = 20;
    private const float SEGMENT_DEGREES = 9;
    private const float SEGMENT_SCALE = 0.45f;
    private const float SEGMENT_HEIGHT = 0.2f;
    private const float RING_CENTER = 7;
    private const float RING_RADIUS = 9;
    private const float MOST_LEAN = 120;

    /// <summary>For each degree that the camera looks down.</summary>
    private const float PET_FARTHER = 0.5f;

    private static readonly Pose PORTRAIT_TO_PLAYER = new(new Vector3(-8.6f, 4.4f, 1.6f), Euler.toRotation(new Vector3(48, 180, 0)));
    private static readonly Pose PET_TO_PLAYER = new(GuiAnimal.DEFAULT_POSITION, Euler.toRotation(new Vector3(0, 200, 0)));

    /// <summary>On a wide screen the own hand covers the near half of the mat, and the more of it the steeper the camera looks down.</summary>
    private static readonly Pose PET_ABOVE_HAND = new(new Vector3(-7, 0, -6.5f), Euler.toRotation(new Vector3(0, 160, 0)));

    private static readonly Color USED = Color.parse("#4B6F78");

    private readonly UserInfoService userInfoService;
    private readonly AnimalsRepo animalsRepo;
    private readonly SceneObject timer;
    private readonly SceneObject portrait;
    private readonly Pose portraitAcrossTable;
    private readonly SceneObject points;
    private readonly MeshRenderer[] timerItems = new MeshRenderer[MAX_TIMER_VALUE];
    private int timeout = MAX_TIMER_VALUE;

    public GuiPlayerInfo(int place, UserInfoService userInfoService, AnimalsRepo animalsRepo)
    {
        (this.place, this.userInfoService, this.animalsRepo) = (place, userInfoService, animalsRepo);
        root = Resources.blueprint("player/player");
        timer = new SceneObject("timer", root);
        for (int i = 0; i < MAX_TIMER_VALUE; i++)
        {
            SceneObject item = Resources.blueprint("player/timer_item");
            item.setParent(timer, keepWorldPose: false);
            item.localScale = new Vector3(SEGMENT_SCALE);
            timerItems[i] = item.getBelow<MeshRenderer>()!;
            timerItems[i].material = timerItems[i].material.copy();
        }
        layOutTimer();
        portrait = EngineUtil.findObject(root, "portrait");
        portraitAcrossTable = Pose.of(portrait);
        playerImage = EngineUtil.findObject(root, "player_image");
        points = EngineUtil.findObject(root, "points");
    }

    public int place { get; }
    public SceneObject root { get; }
    public SceneObject playerImage { get; }

    /// <summary>Somebody sits there, and his picture is shown.</summary>
    public bool isTouchable => playerInfo != null && playerImage.activeInHierarchy;

    public GuiAnimal? animal { get; private set; }

    /// <summary>Where the pet stands when it has nothing to do elsewhere.</summary>
    public Pose petHome { get; private set; } = new(GuiAnimal.DEFAULT_POSITION, Quaternion.Identity);

    /// <summary>The player may have none, or all pets may be switched off.</summary>
    public bool hasAnimal => animal is { root.activeSelf: true };

    public PlayerInfo? playerInfo { get; private set; }

    /// <summary>When the last pet that came to kick has done so, in seconds of the program.</summary>
    public float freeAt { get; set; }

    public void adjust(PlayerInfo? player)
    {
        if (player == null)
        {
            return;
        }
        playerInfo = player;
        Material picture = playerImage.get<MeshRenderer>()!.material;
        userInfoService.setUserImageToMaterial(picture, player.imageId);
        // on a wide screen the own one is hidden: turned upright, it would show who sat here before
        picture.mainTexture?.prepare();
        EngineUtil.findObject(root, "frame").get<MeshRenderer>()!.material.mainTexture = Resources.texture("frames/" + player.frame);
        tag(playerImage);
        if (animal != null)
        {
            tag(animal.mesh);
        }
    }

    /// <summary>The mat is of the same cloth as the table.</summary>
    public void cover(Texture felt) => EngineUtil.findObject(root, "mat").get<MeshRenderer>()!.material.mainTexture = felt;

    /// <summary>Null hides them.</summary>
    public void setPoints(string? text)
    {
        points.setActive(text != null);
        points.getBelow<SceneText>()!.text = text ?? "";
    }

    public void displayTimer(bool active, int newTimeout)
    {
        timer.setActive(active);
        if (newTimeout != timeout)
        {
            timeout = newTimeout;
            layOutTimer();
        }
    }

    /// <summary>Colours the ring for the units that have passed.</summary>
    public void setTimerValue(int time)
    {
        Color left = TurnTime.COLORS[TurnTime.urgency(time, timeout)];
        for (int i = 0; i < Math.Min(timeout, MAX_TIMER_VALUE); i++)
        {
            timerItems[i].material.color = i < time ? USED : left;
        }
    }

    public void changeAnimal(string animalName)
    {
        if (animal?.name == animalName)
        {
            return;
        }
        animalsRepo.returnAnimal(animal);
        animal = animalsRepo.createAnimal(animalName);
        if (animal != null)
        {
            animal.root.setParent(root, keepWorldPose: false);
            petHome.applyTo(animal.root);
            tag(animal.mesh);
        }
    }

    /// <summary>At the own seat portrait and pet look at the player, not across the table. On a wide screen the hand covers the portrait.</summary>
    public void turnToPlayer(bool own, bool isUpright, float cameraAngle)
    {
        Pose home = !own ? new(GuiAnimal.DEFAULT_POSITION, Quaternion.Identity)
            : isUpright ? PET_TO_PLAYER
            : PET_ABOVE_HAND with { position = PET_ABOVE_HAND.position + new Vector3(0, 0, cameraAngle * PET_FARTHER) };
        arrange(own ? PORTRAIT_TO_PLAYER : portraitAcrossTable, home);
        portrait.setActive(!own || isUpright);
    }

    public void arrange(Pose portraitPose, Pose home)
    {
        portraitPose.applyTo(portrait);
        portrait.setActive(true);
        if (home != petHome)
        {
            petHome = home;
            if (animal != null)
            {
                home.applyTo(animal.root);
            }
        }
    }

    /// <summary>In a bubble above the picture; at the sides of the window it leans inwards.</summary>
    public void speak(string text, float loudness)
    {
        SpeechBubble mouthpiece = playerImage.get<SpeechBubble>()!;
        float side = Camera.main!.worldToScreen(playerImage.position).X / Screen.width * 2 - 1;
        mouthpiece.anchorAngle = -side * side * side * MOST_LEAN;
        SoundSource voice = playerImage.get<SoundSource>()!;
        voice.volume = loudness;
        mouthpiece.voice = loudness > 0 ? voice : null;
        mouthpiece.say(text);
    }

    public void destroy()
    {
        animalsRepo.returnAnimal(animal);
        root.destroy();
    }

    private void tag(SceneObject touched) => (touched.get<PlayerInfoScript>() ?? touched.add(new PlayerInfoScript())).place = place;

    private void layOutTimer()
    {
        for (int i = 0; i < MAX_TIMER_VALUE; i++)
        {
            SceneObject item = timerItems[i].owner.parent == timer ? timerItems[i].owner : timerItems[i].owner.parent!;
            item.setActive(i < timeout);
            Pose.ORIGIN.move(0, 0, RING_CENTER).turn(Vector3.UnitY, (i - timeout / 2) * SEGMENT_DEGREES)
                .move(0, SEGMENT_HEIGHT, RING_RADIUS).applyTo(item);
        }
    }
}
