/*
 * Plays a Tablanet game through the real client messages. The player first leaves the table he was
 * started at, then creates a Tablanet table, sits down and starts. From there the waiting
 * condition itself plays, dropping his first card whenever he is on turn, until the game is
 * finished.
 */
using client;
using core;
using crazyeights;
using tablanet;
using Xunit;

namespace tests;

/// <summary>The client at a table that a server really runs, although no menu leads there.</summary>
[Collection("scene")]
public class TablanetLiveTests
{
    [Fact]
    public void whoSitsDownAtALiveTableSeesAWholeGame()
    {
        using var errors = new LoggedErrors();
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.post(GameMovesProcedureMessage.exitGame());
        player.waitFor(() => player.table == null);
        send(new CreateGameSrvMsg { gameType = TablanetModelConfig.TYPE, numPlayers = 2 });
        ClientGames games = player.get<ClientGames>();
        // Looked up anew at each call, because the table appears only some time after it was asked
        // for.
        ClientModel? joined() => games.allGameKeys().Select(games.clientModelById).FirstOrDefault(model => model?.gameType == TablanetModelConfig.TYPE);
        player.waitFor(() => joined() != null);
        ClientModel table = joined()!;
        player.get<ActiveGame>().localTable = table.gameId;
        send(new SeatOnPlaceMove { gameId = table.gameId, place = 0, settings = new CardSettings() });
        player.waitFor(() => table.ownSeatOnPlace() == 0);
        send(new StartGameMove { gameId = table.gameId });

        // The condition is evaluated again and again, so the hand size last played from is kept: a
        // hand of 6 is answered once, then one of 5. A new deal after the last card brings another
        // size.
        int asked = -1;
        player.waitFor(() =>
        {
            string[] hand = [.. table.playerCards(0).cards];
            bool isOnTurn = table.status is { gameStatus: CardStatus.WAIT_FOR_MOVE, playerOnTurn: 0 } && player.playable.Count == hand.Length;
            if (isOnTurn && hand.Length > 0 && asked != hand.Length)
            {
                asked = hand.Length;
                send(new TablanetDropCardMove { gameId = table.gameId, place = 0, card = hand[0] });
            }
            return table.status!.gameStatus == CardStatus.FINISHED;
        });
        // The cards are worth 22 points together; three more are added if one side has over half
        // of them.
        Assert.True(table.status!.result.lastGamePoints.Sum() >= 22);
        Assert.Empty(errors.lines);

        void send(Message message) => player.get<ClientSender>().sendMessage(message, 0);
    }
}
