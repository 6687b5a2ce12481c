using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>A pile or hand on the table, its cards in the order of the model's box.</summary>
public class GuiCardBox : AudioCapable
{
    private static readonly Vector3 SHIELD_POSITION = new(0, -1, 0);
    private static readonly Vector3 CARD_POINTS_POSITION = new(1, -1, 1);

    private readonly SceneObject? colider;

    public GuiCardBox(string name, SceneObject? shield = null, SceneObject? cardPoints = null, SceneObject? colider = null)
    {
        (this.name, this.shield, this.cardPoints, this.colider) = (name, shield, cardPoints, colider);
        root = new SceneObject("card_box_" + name);
        audioSource = root.add(new SoundSource());
        colider?.setParent(root, keepWorldPose: false);
        place(shield, SHIELD_POSITION, 0.6f);
        place(cardPoints, CARD_POINTS_POSITION, 0.5f);
    }

    public string name { get; }
    public SceneObject root { get; }

    /// <summary>Shown when a shield stops cards.</summary>
    public SceneObject? shield { get; }

    public SceneObject? cardPoints { get; }

    public List<GuiCard> cards { get; } = [];
    public bool muted { get; set; } = true;
    public SoundSource? audioSource { get; }

    /// <summary>Whose player card opens when the hand is touched; never the own.</summary>
    public void adjustColider(int place, bool ownSeat)
    {
        if (colider != null)
        {
            (colider.get<PlayerInfoScript>() ?? colider.add(new PlayerInfoScript())).place = place;
            colider.get<Collider>()!.enabled = !ownSeat;
        }
    }

    public GuiCard? findCardByHash(string text) => cards.Find(card => card.hash == text);

    /// <summary>A hidden hand has no such text: then any card of it will do.</summary>
    public GuiCard findOrFirstCard(string text) => findCardByHash(text) ?? cards.FirstOrDefault() ?? throw empty();

    /// <summary>Puts the cards into the model's order; those it doesn't list come first.</summary>
    public void syncOrder(ClientCardBox clientBox)
    {
        var sorted = new List<GuiCard>();
        foreach (string text in clientBox.cards)
        {
            if (findCardByHash(text) is { } card)
            {
                cards.Remove(card);
                sorted.Add(card);
            }
        }
        cards.AddRange(sorted);
        if (sorted.Count != clientBox.size())
        {
            throw new InvalidOperationException("Problem sync cards");
        }
    }

    public override string ToString() => $"{name}: [{string.Join(',', cards)}]";

    private InvalidOperationException empty() => new($"CardBox is empty ({name})");

    private void place(SceneObject? marker, Vector3 position, float size)
    {
        if (marker != null)
        {
            marker.setParent(root, keepWorldPose: false);
            marker.move(position);
            marker.turn(Vector3.UnitZ, 180);
            marker.localScale = new Vector3(size);
            marker.setActive(false);
        }
    }
}
