/*
 * Carries the names of the cards that open the game; it belongs to no player, so its serializer
 * builds on the plain move fields.
 */
using core;

namespace tablanet;

/// <summary>The table lays its first cards open.</summary>
public class TablanetFirstFourCardsMove : Move
{
    public const int TYPE = 201;

    public TablanetFirstFourCardsMove() => type = TYPE;

    public List<string> cards { get; } = [];
}

public class TablanetFirstFourCardsMoveSerializer(SerializersPool pool) : RecordSerializer<TablanetFirstFourCardsMove>(
    TablanetFirstFourCardsMove.TYPE, pool, new Fields<TablanetFirstFourCardsMove>().inline(Move.MOVE_TYPE).cards(m => m.cards));
