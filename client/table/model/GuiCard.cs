using engine;

namespace client;

/// <summary>One card on the table. It knows only the text of what it shows, "b" for a hidden one.</summary>
public class GuiCard
{
    /// <summary>The own cards are the largest.</summary>
    private const float SHOWN_UNITS = 360;

    private readonly SceneObject front;
    private readonly SceneObject back;
    private readonly SceneObject selected;
    private readonly SceneObject outlineFrame;
    private readonly Material outline;
    private readonly SceneObject shadow;
    private readonly SceneObject edge;
    private readonly CardDragScript script;
    private readonly Collider collider;

    public GuiCard(SceneObject root, GameGraphicsManager graphics)
    {
        (this.root, this.graphics) = (root, graphics);
        front = EngineUtil.findObject(root, "front");
        back = EngineUtil.findObject(root, "back");
        selected = EngineUtil.findObject(root, "selected");
        outlineFrame = EngineUtil.findObject(root, "outline");
        outline = outlineFrame.get<MeshRenderer>()!.material;
        shadow = EngineUtil.findObject(root, "shadow");
        edge = EngineUtil.findObject(root, "edge");
        collider = front.get<Collider>()!;
        script = root.add(new CardDragScript());
        disabled = outlined = false;
        reskin();
    }

    /// <summary>A face or a back, as fine as it can be seen on the table.</summary>
    public static Texture picture(string path) => Resources.texture(path, SHOWN_UNITS);

    public SceneObject root { get; }

    /// <summary>The pictures of the game it belongs to.</summary>
    public GameGraphicsManager graphics { get; }

    /// <summary>A booster: made for one move.</summary>
    public bool isExtraCard { get; init; }

    public string hash
    {
        get => script.card;
        set
        {
            script.card = root.name = value;
            disguise(value);
        }
    }

    /// <summary>The player may pick it up.</summary>
    public bool droppable
    {
        get => script.droppable;
        set
        {
            script.droppable = value;
            adjustCollider();
        }
    }

    /// <inheritdoc cref="CardDragScript.isTapped"/>
    public bool isTapped { set => script.isTapped = value; }

    /// <inheritdoc cref="CardDragScript.isAdvised"/>
    public bool isAdvised
    {
        get => script.isAdvised;
        set => script.isAdvised = value;
    }

    /// <summary>Greyed: it can't be played now.</summary>
    public bool disabled
    {
        get => selected.activeSelf;
        set
        {
            selected.setActive(value);
            adjustCollider();
            adjustEdge();
        }
    }

    public bool outlined
    {
        get => outlineFrame.activeSelf;
        set
        {
            outlineFrame.setActive(value);
            outlineFrame.get<MeshRenderer>()!.material = outline;
            adjustEdge();
        }
    }

    /// <summary>In another colour than usual, until the outline changes again.</summary>
    public void outlineIn(Color color)
    {
        outlined = true;
        Material tinted = outline.copy();
        tinted.color = color;
        outlineFrame.get<MeshRenderer>()!.material = tinted;
    }

    /// <summary>Shows another picture than that of its own text, until the text is set again.</summary>
    public void disguise(string text) => front.get<MeshRenderer>()!.material.mainTexture = picture(graphics.cardTexture(text));

    /// <summary>Shows the cards of the set that is chosen now.</summary>
    public void reskin()
    {
        back.get<MeshRenderer>()!.material.mainTexture = picture(graphics.cardBackTexture());
        if (hash.Length > 0)
        {
            hash = script.card;
        }
    }

    public override string ToString() => hash;

    /// <summary>A glow takes the place of the shadow. In the own hand, seen from near, the paper's edge would only flicker.</summary>
    private void adjustEdge()
    {
        shadow.setActive(!outlined);
        edge.setActive(!outlined && !disabled);
    }

    /// <summary>Who presses a greyed card must not pick up the one behind it.</summary>
    private void adjustCollider() => collider.enabled = droppable || disabled;
}
