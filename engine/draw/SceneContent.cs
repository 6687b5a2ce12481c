/*
 * Walks the scene's tree for one camera and sorts what it can see into a still and a moving layer,
 * along with the matrices and light to draw them by. The public collect has to come first, since
 * it sets the camera values by which add culls and orders things; particle effects hand their
 * pieces back through add during that walk. Afterwards report, boxOf and shadowOn use the same
 * values, the light and the ground to find the pixels that a thing or its shadow can cover. The
 * next collect replaces it all.
 */
using System.Numerics;

namespace engine;

/// <summary>What a camera sees right now, sorted into the order of drawing.</summary>
internal sealed class SceneContent
{
    private const int CORNERS = 8;

    private const float HAZE_START = 118;
    private const float HAZE_DENSITY = 0.0021f;

    /// <summary>On an upright picture the camera stands farther from the table.</summary>
    private const float UPRIGHT_HAZE_START = 205;
    private const float UPRIGHT_HAZE_DENSITY = 0.0017f;

    private Light? sun;
    private Atmosphere? atmosphere;
    /// <summary>
    /// Keeps +z as forward, unlike view, so a larger Z is farther away in culling, depths and pixel
    /// boxes alike.
    /// </summary>
    private Matrix4x4 toCamera;
    /// <summary>
    /// Half the width and height of the view one unit ahead. At 60 degrees Y is 0.577, so ten units
    /// away the view reaches 5.77 up and down.
    /// </summary>
    private Vector2 slopes;
    private Vector2 size;
    private Vector3 eyePlace;

    public SceneLayer still { get; } = new();
    public SceneLayer moving { get; } = new();

    public ShadowGround? ground { get; private set; }

    public Matrix4x4 view { get; private set; }
    public Matrix4x4 projection { get; private set; }
    public SceneLight light { get; private set; }

    /// <summary>False while a part of the view is still being made.</summary>
    public bool isWhole { get; private set; }

    public float blur => atmosphere?.blur ?? 0;

    /// <summary>The same number as long as what stands still would look the same.</summary>
    public int state => HashCode.Combine(view, projection, light, still.state, size);

    public void collect(Camera camera, int width, int height)
    {
        still.clear();
        moving.clear();
        (sun, ground, atmosphere) = (null, null, Atmosphere.nearestTo(camera.owner.position));
        // From here on the walk can only lower it, never raise it again.
        isWhole = atmosphere != null;
        eyePlace = camera.owner.position;
        float ratio = (float)width / height;
        size = new Vector2(width, height);
        float angle = camera.fieldOfView * MathF.PI / 180;
        slopes = new Vector2(MathF.Tan(angle / 2) * ratio, MathF.Tan(angle / 2));
        Matrix4x4.Invert(camera.owner.worldMatrix, out toCamera);
        // OpenGL looks along -z
        view = toCamera * Matrix4x4.CreateScale(1, 1, -1);
        projection = Matrix4x4.CreatePerspectiveFieldOfView(angle, ratio, Camera.NEAR, Camera.FAR);
        foreach (SceneObject root in Scene.roots)
        {
            collect(root, camera.owner);
        }
        still.sort();
        moving.sort();
        // Has to follow the walk, which finds the sun.
        light = lightAt(camera, isUpright: ratio < 1);
    }

    private void collect(SceneObject at, SceneObject eye)
    {
        // An object that is left out takes all its children with it.
        if (!at.activeSelf || at.area != null)
        {
            return;
        }
        foreach (Component component in at.componentSpan)
        {
            if (!component.enabled)
            {
                continue;
            }
            switch (component)
            {
                case MeshRenderer renderer:
                    add(renderer.seenFrom(eyePlace), renderer.material, at.worldMatrix, renderer.isStill);
                    break;
                case SceneText text:
                    text.addTo(this);
                    break;
                case SpeechBubble bubble:
                    bubble.addTo(this, eye);
                    break;
                case ParticleEffect particles:
                    particles.addTo(this);
                    break;
                case Light found:
                    // The first enabled light that the walk meets wins; later ones are ignored.
                    sun ??= found;
                    break;
                case Together { isReady: false }:
                    isWhole = false;
                    // Skips the object's remaining components and all its children, but what
                    // earlier components added stays. The order of components therefore matters,
                    // here and for an Atmosphere that is not the nearest.
                    return;
                case Atmosphere found when found != atmosphere:
                    return;
                case ShadowGround found:
                    ground ??= found;
                    break;
            }
        }
        foreach (SceneObject child in at.childSpan)
        {
            collect(child, eye);
        }
    }

    public void add(Mesh mesh, Material material, in Matrix4x4 world, bool isStill = false)
    {
        // both are asked at once, so that they are made side by side
        bool isPainted = material.isPainted;
        isWhole &= isPainted && mesh.built != null;
        // Asks for the mesh before looking at the paint, because the line above does not reach it
        // while the material is unpainted. An unpainted thing with a substitute colour is still
        // added, though the view does not count as whole.
        if (mesh.built is not { } built || (!isPainted && material.unpainted == null))
        {
            return;
        }
        Vector3 place = Vector3.Transform(built.middle, world);
        Vector3 middle = Vector3.Transform(place, toCamera);
        // Only a mesh with a facing can be dropped for this: its normal then points the same way
        // as the line from the eye to it.
        bool showsItsBack = built.facing is { } facing && Vector3.Dot(Vector3.TransformNormal(facing, world), place - eyePlace) > 0;
        float radius = built.radius * largestScale(world);
        if (!showsItsBack && canBeSeen(middle, radius))
        {
            // Solid things count by their far side, see-through ones by their middle. Taking off
            // the whole viewing range puts the last ones in front of the others: 30 becomes -3970,
            // nearer than an ordinary one at 5.
            float depth = !material.isTransparent ? middle.Z + radius : material.isLast ? middle.Z - Camera.FAR : middle.Z;
            (isStill ? still : moving).add(new SceneItem(built, material, world, depth));
        }
    }

    /// <summary>
    /// Tests the enclosing sphere against the near plane and the four sides; nothing is dropped for
    /// being too far. The root turns the sideways overshoot into a distance from the slanted side:
    /// with slope 1, X 12 and Z 10 overshoot by 2, so radius 2 (limit 2.83) is seen and radius 1
    /// (limit 1.41) is not.
    /// </summary>
    private bool canBeSeen(Vector3 middle, float radius) =>
        middle.Z + radius > Camera.NEAR
        && MathF.Abs(middle.X) - middle.Z * slopes.X < radius * MathF.Sqrt(1 + slopes.X * slopes.X)
        && MathF.Abs(middle.Y) - middle.Z * slopes.Y < radius * MathF.Sqrt(1 + slopes.Y * slopes.Y);

    /// <summary>
    /// The longest axis counts, so that the sphere still encloses a thing stretched unevenly.
    /// </summary>
    private static float largestScale(in Matrix4x4 world) => MathF.Sqrt(MathF.Max(
        new Vector3(world.M11, world.M12, world.M13).LengthSquared(), MathF.Max(
        new Vector3(world.M21, world.M22, world.M23).LengthSquared(), new Vector3(world.M31, world.M32, world.M33).LengthSquared())));

    /// <summary>Tells of all that moves and casts shadows.</summary>
    public void report(ChangedArea area)
    {
        foreach (SceneItem item in moving.solid)
        {
            area.add(item.look, boxOf(item).around(shadowOf(item)));
        }
        foreach (SceneItem item in moving.seeThrough)
        {
            area.add(item.look, item.material.isSoft ? boxOf(item) : boxOf(item).around(shadowOf(item)));
        }
    }

    /// <summary>The part of the picture that a thing can cover.</summary>
    public PixelBox boxOf(in SceneItem item) => boxOf(item.mesh.low, item.mesh.high, item.world);

    /// <summary>
    /// The corners are already places in the world, hence the identity matrix.
    /// </summary>
    private PixelBox shadowOf(in SceneItem item) =>
        ground != null && shadowOn(ground, item) is var (least, most) ? boxOf(least, most, Matrix4x4.Identity) : PixelBox.NOTHING;

    /// <summary>The corners of the square on the ground that the thing's shadow can reach.</summary>
    public (Vector3 least, Vector3 most) shadowOn(ShadowGround ground, in SceneItem item)
    {
        Vector3 middle = ground.owner.position;
        (Vector3 least, Vector3 most) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (int corner = 0; corner < CORNERS; corner++)
        {
            Vector3 place = Vector3.Transform(cornerOf(item.mesh.low, item.mesh.high, corner), item.world);
            // Slides the corner along the light down to the ground's height; one below it stays
            // put. With toSun.Y at 0.8, a corner 2 above moves by 2.5 times toSun.
            place -= light.toSun * MathF.Max(0, place.Y - middle.Y) / light.toSun.Y;
            (least, most) = (Vector3.Min(least, place), Vector3.Max(most, place));
        }
        // With no height in the edge, clamping also flattens both corners onto the ground.
        Vector3 edge = new Vector3(1, 0, 1) * SoftShadows.MARGIN * ground.radius;
        var soft = new Vector3(SoftShadows.SOFTNESS * ground.radius);
        return (Vector3.Clamp(least - soft, middle - edge, middle + edge), Vector3.Clamp(most + soft, middle - edge, middle + edge));
    }

    private PixelBox boxOf(Vector3 low, Vector3 high, in Matrix4x4 world)
    {
        Matrix4x4 fromCamera = world * toCamera;
        (Vector2 least, Vector2 most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (int corner = 0; corner < CORNERS; corner++)
        {
            Vector3 place = Vector3.Transform(cornerOf(low, high, corner), fromCamera);
            if (place.Z < Camera.NEAR)
            {
                // Dividing by a depth near or below zero would give a useless place, so the whole
                // picture is taken.
                return PixelBox.EVERYTHING;
            }
            // Y is turned over, as pixels here count from the top. With slope 1 and width 800, X 5
            // at Z 10 lands on pixel 600.
            Vector2 seen = (Vector2.One + new Vector2(place.X, -place.Y) / (slopes * place.Z)) / 2 * size;
            (least, most) = (Vector2.Min(least, seen), Vector2.Max(most, seen));
        }
        return PixelBox.around(least, most);
    }

    /// <summary>
    /// Each bit of the number picks low or high for one axis: 5 is high X, low Y, high Z.
    /// </summary>
    private static Vector3 cornerOf(Vector3 low, Vector3 high, int number) => new(
        (number & 1) == 0 ? low.X : high.X, (number & 2) == 0 ? low.Y : high.Y, (number & 4) == 0 ? low.Z : high.Z);

    private SceneLight lightAt(Camera camera, bool isUpright)
    {
        Atmosphere air = atmosphere ?? Atmosphere.USUAL;
        // Air with its own light ignores the sun's intensity, yet the direction still comes from
        // the sun.
        float strength = air.hasOwnLight ? 1 : sun?.intensity ?? 1;
        return new SceneLight(
            camera.owner.position, -(sun?.owner.forward ?? Light.USUAL_DIRECTION),
            scaled(air.sun, strength), scaled(air.fromAbove, strength), scaled(air.fromBelow, strength), air.haze ?? camera.clearColor,
            isUpright ? UPRIGHT_HAZE_START : HAZE_START, isUpright ? UPRIGHT_HAZE_DENSITY : HAZE_DENSITY);
    }

    private static Color scaled(Color color, float by) => new(color.r * by, color.g * by, color.b * by);
}
