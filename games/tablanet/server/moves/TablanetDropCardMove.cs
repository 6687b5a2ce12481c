/*
 * Carries the name of the card a player lays down, with a serializer that writes it after the
 * fields shared by player moves.
 */
using core;

namespace tablanet;

/// <summary>Lays a card on the table.</summary>
public class TablanetDropCardMove : PlayerMove
{
    public const int TYPE = 200;

    public TablanetDropCardMove() => type = TYPE;

    public string card { get; set; } = "";
}

public class TablanetDropCardMoveSerializer(SerializersPool pool) : RecordSerializer<TablanetDropCardMove>(TablanetDropCardMove.TYPE, pool,
    new Fields<TablanetDropCardMove>().inline(PlayerMove.PLAYER_MOVE_TYPE).text(m => m.card, (m, v) => m.card = v));
