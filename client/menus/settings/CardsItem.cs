using engine;

namespace client;

/// <summary>The sets of cards that a game has, each shown by its back and a face.</summary>
/// <param name="pictures">The paths of both, by the name of the set.</param>
public class CardsItem(string name, string[] sets, Func<string, (string back, string face)> pictures, Func<string> read, Action<string> write)
    : ChoiceItem(name, "settings.cards_set", sets, read, write, "cards")
{
    protected override void adjust(SceneObject button, string set)
    {
        (string back, string face) = pictures(set);
        EngineUtil.findObject(button, "back").get<Image>()!.sprite = Resources.texture(back);
        EngineUtil.findObject(button, "face").get<Image>()!.sprite = Resources.texture(face);
    }
}
