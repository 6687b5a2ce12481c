/*
 * Joins one table's status, players and cards into a CardModel and hands the status out by its own
 * type, so callers need no cast.
 */
using core;

namespace tablanet;

public class TablanetModel(CardModelConfig modelConfig, TablanetStatus ownStatus, Players players, CardsOnTable cardsOnTable)
    : CardModel(modelConfig, ownStatus, new CardSettings(), players, cardsOnTable)
{
    public TablanetStatus tablanetStatus() => ownStatus;

    /// <summary>Only a new table can have teams.</summary>
    public override bool isNumPlayersValid(int numPlayers) => numPlayers == 2;
}
