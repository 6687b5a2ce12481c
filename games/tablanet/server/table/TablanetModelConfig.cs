/*
 * Tells the shared card code the game's name, its type key and that two or four may play, never
 * three.
 */
using core;

namespace tablanet;

public class TablanetModelConfig() : CardModelConfig(2, 4, 6)
{
    public const string TYPE = "tablanet";

    public override string gameName() => "Tablanet";
    public override string gameType() => TYPE;
    public override bool isNumberOfPlayersValid(int numPlayers) => numPlayers is 2 or 4;
}
