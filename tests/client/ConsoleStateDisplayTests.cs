/*
 * Builds a small table by hand, with boxes, scores and one user, and compares its whole
 * description with the expected text. Hidden cards appear as b, and both lists of scores come from
 * the one result.
 */
using client;
using core;
using Xunit;

namespace tests;

public class ConsoleStateDisplayTests
{
    [Fact]
    public void tellsWhatTheClientKnowsOfATable()
    {
        var result = new CardModelResult();
        // Makes room for two players, which the scores of two entries each have to match.
        result.initialize(2);
        (result.totalPoints, result.lastGamePoints) = ([10, 0], [10, 0]);
        var table = new ClientModel(0, 7, "crazy_eights") { status = new CardStatus(result) { playerOnTurn = 1, numPlayers = 2, gameStatus = 3 } };
        table.addCardBox(new ClientCardBox("deal_cards", ["b", "b"]));
        table.addCardBox(new ClientCardBox("bottom_cards", ["0R7"]));
        table.addCardBox(new ClientCardBox("player_cards0", ["0G1", "1B2"]));
        table.addCardBox(new ClientCardBox("taken_cards0", ["b"]));
        table.addUser(new ClientUser { id = 4, name = "Anna", rating = 1500, seatOnPlace = 0 });

        // Spaces count: the lines of player_cards0 and taken_cards0 end in one, those of
        // deal_cards and bottom_cards do not.
        Assert.Equal(
            """
            7  offline
            [deal_cards - b:b]
            [bottom_cards - 0R7]
            [player_cards0 - 0G1:1B2] 
            [taken_cards0 - b] 

            [status - onTurn:1 numPlayers:2 status:3] [totalScores - 10:0 lastGameScores - 10:0 ]
            [users - Anna:1500:0 ]
            """, ConsoleStateDisplay.describe(table, null));
    }
}
