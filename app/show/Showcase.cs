/*
 * Finds what a name stands for and puts it on the screen, or returns a text listing the possible
 * names. Tables and roads are tried first, then pictures and models, then menus and bare scenes;
 * the first match ends the search. A picture is wrapped in a small menu, while a model gets a
 * camera and a sun that lookAt places again in each late frame. For all menus in a row, showAll
 * works as a lazy sequence over ShownMenus.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace app;

/// <summary>Shows one thing as the game does, for people who draw and write it.</summary>
public static class Showcase
{
    private const float TILT = 24;
    private const float TURN = 200;
    private const float DISTANCE_PER_RADIUS = 2;

    /// <summary>What is larger is a room; it is seen as in a game, from the player's seat.</summary>
    private const float LARGEST_MODEL = 100;
    private const float SEAT_TILT = 32;
    private const float SEAT_TURN = -90;
    private const float SEAT_DISTANCE = 150;
    private const float SEAT_DISTANCE_UPRIGHT = 95;

    private const float LARGEST_PICTURE = 1000;

    private static readonly Color SKY = Color.parse("#CCEDF7");

    /// <summary>Null when it is shown, otherwise the names that there are.</summary>
    public static string? show(string name, client.GameConfigs games, core.KeyValueStore store) => name.Split('+') is [var place, var hint]
        ? show(place, games, store) ?? ShownHint.show(hint)
        : showPlace(name, games, store);

    private static string? showPlace(string name, client.GameConfigs games, core.KeyValueStore store)
    {
        if (ShownTable.show(name, games, store) || ShownRoad.show(name, games, store))
        {
            return null;
        }
        bool isScene = File.Exists(Path.Combine(AppContext.BaseDirectory, "resources", "scenes", name + ".xml"));
        // A name that is also a scene skips pictures and models, so the menu or scene wins over a
        // picture of the same name.
        if (!isScene && (showPicture(name) || showModel(name)))
        {
            return null;
        }
        // Building this starts the client and joins a table, so it waits until the name is known
        // to be neither picture nor model.
        var menus = new ShownMenus(games, store);
        // Asked before the bare scene, because a sample also brings the content that its menu
        // shows.
        if (menus.find(name) is { } sample)
        {
            menus.show(sample);
            return null;
        }
        if (isScene)
        {
            MenuMarkup.load(name).setActive(true);
            return null;
        }
        return $"""
            There is no menu, table, picture or model '{name}'. There are:
              all (with --picture FOLDER)
              {string.Join("\n  ", menus.samples.Select(each => each.name))}
              {menus.tableName} (seats, own cards; team_... for one with teams), also with {string.Join(", ", menus.moments.Select(moment => "_" + moment))}
              {string.Join(", ", games.withoutEdition.Select(game => game.quickGames[0].gameType))}_2_6, the same for a game without an edition
              any of these with + and the name of a hint: table_2_3+septica_cut (a wrong name lists all)
              road_ (quest, or day_0 to day_6) _ (levels won) _ (seen from level), also with _start
              every file of resources/scenes, picture and model by its own name
            """;
    }

    /// <summary>Shows every menu and what happens at a table, one after the other, and tells its name when it is there.</summary>
    public static IEnumerable<string> showAll(client.GameConfigs games, core.KeyValueStore store)
    {
        // Nothing runs until the caller asks for the first name. Each state stays up while the
        // caller handles its name; asking for the next one replaces it.
        var menus = new ShownMenus(games, store);
        foreach (MenuSample sample in menus.samples)
        {
            menus.show(sample);
            yield return sample.name;
        }
        // Moments come after the samples, since the player doesn't leave the table once he has
        // entered it.
        foreach (string moment in menus.moments)
        {
            menus.showMoment(moment);
            yield return $"{menus.tableName}_{moment}";
        }
    }

    private static bool showPicture(string name)
    {
        if (Resources.source?.picture(name) is not { } paint)
        {
            return false;
        }
        using SKBitmap picture = paint();
        // Only ever shrinks: 2000x500 becomes 1000x250, while 300x200 keeps its size.
        float scale = MathF.Min(1, LARGEST_PICTURE / Math.Max(picture.Width, picture.Height));
        // Invariant formatting keeps a decimal point in the size, whatever the language of the
        // system.
        MenuMarkup.parse(FormattableString.Invariant(
            $"<menu><image picture='{name}' size='{picture.Width * scale}x{picture.Height * scale}'/></menu>")).setActive(true);
        return true;
    }

    private static bool showModel(string name)
    {
        if (Resources.source?.blueprint(name) == null)
        {
            return false;
        }
        SceneObject model = Resources.blueprint(name);
        var eye = new SceneObject("camera");
        Camera.main = eye.add(new Camera { clearColor = SKY });
        var sun = new SceneObject("sun");
        sun.add(new Light());
        Application.lateFrame.add(() => lookAt(model, eye, sun));
        return true;
    }

    /// <summary>Its parts may come later, so the distance is found anew in every frame.</summary>
    private static void lookAt(SceneObject model, SceneObject eye, SceneObject sun)
    {
        (Vector3 middle, float radius) = Bounds.of(model);
        // A radius of exactly 100 still counts as a model.
        bool isRoom = radius > LARGEST_MODEL;
        // A model is seen from a turn of 200 instead of the seat's -90, so the light turns along
        // by the difference, 290.
        sun.lookAt(Vector3.Transform(Light.USUAL_DIRECTION, Euler.about(Vector3.UnitY, isRoom ? 0 : TURN - SEAT_TURN)));
        if (isRoom)
        {
            // Without the cast an upright window would divide to 0.
            float ratio = (float)Screen.width / Screen.height;
            eye.position = Vector3.Zero;
            eye.euler = new Vector3(SEAT_TILT, SEAT_TURN, 0);
            // A window of 1600x800 has ratio 2 and gives a distance of 75; 800x1600 has ratio 0.5
            // and gives 190. A square one takes the upright distance.
            eye.move(new Vector3(0, 0, -(ratio > 1 ? SEAT_DISTANCE : SEAT_DISTANCE_UPRIGHT) / ratio));
            return;
        }
        // Set afresh before the move, or the offset would add up from frame to frame. A radius of
        // 10 puts the eye 20 away from the middle.
        eye.position = middle;
        eye.euler = new Vector3(TILT, TURN, 0);
        eye.move(new Vector3(0, 0, -radius * DISTANCE_PER_RADIUS));
    }
}
