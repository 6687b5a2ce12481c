/*
 * Carries the playing card and the groups it takes, with a serializer that packs the nested lists
 * into one text field.
 */
using core;

namespace tablanet;

/// <summary>Takes cards from the table, in groups that each add up to the card played.</summary>
public class TablanetTakeCardsMove : PlayerMove
{
    public const int TYPE = 202;

    public TablanetTakeCardsMove() => type = TYPE;

    public string takingCard { get; set; } = "";
    public List<List<string>> takenCards { get; set; } = [];
}

public class TablanetTakeCardsMoveSerializer(SerializersPool pool) : RecordSerializer<TablanetTakeCardsMove>(TablanetTakeCardsMove.TYPE, pool,
    new Fields<TablanetTakeCardsMove>()
        .inline(PlayerMove.PLAYER_MOVE_TYPE)
        .text(m => m.takingCard, (m, v) => m.takingCard = v)
        .text(m => string.Join(GROUPS, m.takenCards.Select(group => string.Join(CARDS, group))), (m, v) => m.takenCards = read(v)))
{
    private const char GROUPS = ';';
    private const char CARDS = ',';

    /// <summary>
    /// "H9,H4;S13" becomes two groups, one of two cards and one of a single card. Empty text is
    /// handled apart, because Split would turn it into one group with an empty name.
    /// </summary>
    private static List<List<string>> read(string text) => text.Length == 0 ? [] : [.. text.Split(GROUPS).Select(group => group.Split(CARDS).ToList())];
}
