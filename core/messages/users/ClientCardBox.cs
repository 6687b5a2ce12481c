namespace core;

/// <summary>A card box as it travels and is stored: its name and the texts of its cards.</summary>
public class ClientCardBox : Serializable
{
    public const int TYPE = 29;

    public ClientCardBox() => type = TYPE;

    public ClientCardBox(string name, IEnumerable<string> cards) : this() => (this.name, this.cards) = (name, [.. cards]);

    public string name { get; set; } = "";
    public List<string> cards { get; } = [];

    public void clear() => cards.Clear();
    public int size() => cards.Count;
    public string card(int pos) => cards[pos];
    public void addAll(IEnumerable<string> more) => cards.AddRange(more);
    public void remove(string card) => cards.Remove(card);

    public override string ToString() => $"{name}: [{string.Join(',', cards)}]";
}

public class ClientCardBoxSerializer(SerializersPool pool) : RecordSerializer<ClientCardBox>(ClientCardBox.TYPE, pool,
    new Fields<ClientCardBox>().text(b => b.name, (b, v) => b.name = v).cards(b => b.cards));
