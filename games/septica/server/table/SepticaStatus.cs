/*
 * Holds the state of a two-player Septica game, passes the turn between seats 0 and 1, and is
 * serialized as the wrapped fields of the common card status under its own type number.
 */
using core;

namespace septica;

public class SepticaStatus : CardStatus
{
    public const int SEPTICA_STATUS_TYPE = 404;
    public const int SEATS = 2;

    public SepticaStatus() => (type, numPlayers) = (SEPTICA_STATUS_TYPE, SEATS);

    public SepticaStatus(CardModelResult result) : base(result)
    {
        type = SEPTICA_STATUS_TYPE;
        changeNumPlayers(SEATS);
    }

    public SepticaModelResult septicaResult() => (SepticaModelResult)result;
    /// <summary>
    /// Seat 0 gives 1; any other value gives 0.
    /// </summary>
    public int nextPlayerOnTurn() => playerOnTurn == 0 ? 1 : 0;
    public void changeNextPlayerOnTurn() => playerOnTurn = nextPlayerOnTurn();
}

public class SepticaStatusSerializer(SerializersPool pool) : RecordSerializer<SepticaStatus>(SepticaStatus.SEPTICA_STATUS_TYPE, pool,
    new Fields<SepticaStatus>().wrapped(CardStatus.CARD_STATUS_TYPE));
