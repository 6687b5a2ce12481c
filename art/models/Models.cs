/*
 * Maps resource paths to functions that build scene objects. Fixed entries are set by the field
 * initializer; the static constructor then adds rooms, roads, emojis, drinks and pets, so the
 * table is complete before the first lookup. After that it is only read.
 */
using engine;

namespace art;

/// <summary>Every thing of the three-dimensional scene by its resource path.</summary>
internal static class Models
{
    private static readonly Dictionary<string, Func<SceneObject>> BY_PATH = new()
    {
        ["cards/card"] = Card.build,
        ["cards/shield"] = HandMarks.shield,
        ["cards/card_box_points"] = HandMarks.points,
        ["cards/card_box_colider"] = HandMarks.touchArea,
        ["player/player"] = PlayerPlate.build,
        ["player/timer_item"] = PlayerPlate.timerItem,
        ["player/on_turn_indicator"] = PlayerPlate.onTurnIndicator,
        ["table/podium/podium"] = Podium.build,
        ["table/podium/podium_item"] = Podium.item,
        ["table/podium/podium_item_image"] = Podium.picture,
        ["table/start_game_timer"] = StartTimer.build,
        ["table/default_text"] = () => new SceneObject("text").with(new SceneText { size = 5 }),
        ["table/assistant_hand"] = AssistantHand.build,
        ["animals/gift_box"] = Gifts.box,
        ["table/surface/table_surface"] = PlainTable.build,
        ["environments/dream/dream_light"] = Rooms.sun,
    };

    static Models()
    {
        foreach ((string path, Func<SceneObject> build) in Rooms.blueprints().Concat(Roads.blueprints()).Concat(Emojis.blueprints()).Concat(Gifts.drinks()))
        {
            // Assigning by index lets a later entry silently replace an earlier one with the same
            // path, so the order of the joined sources matters.
            BY_PATH[path] = build;
        }
        foreach ((string kind, Func<PetShape> shape) in Pets.KINDS)
        {
            // The kind stands in the path twice, as folder and as name. The pet is built only when
            // the stored function is called.
            BY_PATH[$"animals/{kind}/Blueprints/{kind}"] = () => Pets.build(kind, shape);
        }
    }

    public static IEnumerable<string> paths => BY_PATH.Keys;

    /// <summary>
    /// An unknown path gives null, which lets the caller go on to another source.
    /// </summary>
    public static Func<SceneObject>? find(string path) => BY_PATH.GetValueOrDefault(path);
}
