using System.Collections.Immutable;

namespace core;

/// <summary>A card box as it travels and is stored: its name and the texts of its cards.</summary>
public class ClientCardBox : Serializable
{
    public const int TYPE = 29;

    public ClientCardBox() => type = TYPE;

    public ClientCardBox(string name, IEnumerable<string> cards) : this() => (this.name, this.cards) = (name, [.. cards]);

    public string name { get; set; } = "";

    /// <summary>Replaced and never changed: other threads may be reading them.</summary>
    public ImmutableArray<string> cards { get; set; } = [];

    public void clear() => cards = [];
    public int size() => cards.Length;
    public string card(int pos) => cards[pos];
    public void add(string card) => cards = cards.Add(card);
    public void addFirst(string card) => cards = cards.Insert(0, card);
    public void addAll(IEnumerable<string> more) => cards = cards.AddRange(more);
    public void remove(string card) => cards = cards.Remove(card);

    /// <summary>Of a box that is hidden any card will do.</summary>
    public void removeOrFirst(string card)
    {
        if (cards.Length > 0)
        {
            cards = cards.RemoveAt(Math.Max(0, cards.IndexOf(card)));
        }
    }

    public override string ToString() => $"{name}: [{string.Join(',', cards)}]";
}

public class ClientCardBoxSerializer(SerializersPool pool) : RecordSerializer<ClientCardBox>(ClientCardBox.TYPE, pool,
    new Fields<ClientCardBox>().text(b => b.name, (b, v) => b.name = v).cards(b => b.cards, (b, v) => b.cards = v));
