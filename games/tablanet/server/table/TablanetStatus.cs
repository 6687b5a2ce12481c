/*
 * Adds to the shared card status the wait for the first open cards, the team that took last and
 * the order of turns. The order follows from numPlayers and playerOnTurn alone. The serializer
 * wraps the base status and adds the team.
 */
using core;

namespace tablanet;

public class TablanetStatus : CardStatus
{
    public const int TABLANET_STATUS_TYPE = 203;

    /// <summary>The first open cards are still to be laid out.</summary>
    public const int WAIT_TRANSFER_FIRST_CARDS = 10;

    /// <summary>The turn goes from team to team.</summary>
    private static readonly int[] NEXT_OF_FOUR = [2, 3, 1, 0];

    public TablanetStatus() => type = TABLANET_STATUS_TYPE;

    public TablanetStatus(CardModelResult result) : base(result)
    {
        type = TABLANET_STATUS_TYPE;
        changeNumPlayers(2);
    }

    /// <summary>It gets what lies on the table at the end.</summary>
    public int teamWhichLastMadeTake { get; set; }

    public TablanetModelResult tablanetResult() => (TablanetModelResult)result;

    /// <summary>
    /// With four seats the turn runs 0, 2, 1, 3 and back to 0, so that teams 0 and 1 against 2 and
    /// 3 alternate. A negative playerOnTurn leads to seat 0.
    /// </summary>
    public int nextPlayerOnTurn() => numPlayers switch
    {
        2 => playerOnTurn == 0 ? 1 : 0,
        4 when playerOnTurn >= 0 => NEXT_OF_FOUR[playerOnTurn],
        _ => 0,
    };

    public void changeNextPlayerOnTurn() => playerOnTurn = nextPlayerOnTurn();

    protected override bool isKnown(int gameStatus) => gameStatus == WAIT_TRANSFER_FIRST_CARDS || base.isKnown(gameStatus);

    /// <summary>
    /// Any other value than 1, or a status of another type, becomes team 0, so the field names one
    /// of the two teams after an import.
    /// </summary>
    public override void import(CardStatus status)
    {
        base.import(status);
        teamWhichLastMadeTake = status is TablanetStatus { teamWhichLastMadeTake: 1 } ? 1 : 0;
    }
}

public class TablanetStatusSerializer(SerializersPool pool) : RecordSerializer<TablanetStatus>(TablanetStatus.TABLANET_STATUS_TYPE, pool,
    new Fields<TablanetStatus>()
        .wrapped(CardStatus.CARD_STATUS_TYPE)
        .number(s => s.teamWhichLastMadeTake, (s, v) => s.teamWhichLastMadeTake = v));
