using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>Whole games with people who play anything, allowed or not.</summary>
public class WholeGamesTests
{
    private const int GAMES = 100;

    public static TheoryData<int, bool, int> tables => new()
    {
        { 2, false, 1 }, { 3, false, 2 }, { 4, false, 1 }, { 5, false, 3 }, { 8, false, 1 }, { 4, true, 2 }, { 6, true, 1 }, { 8, true, 2 },
    };

    [Theory]
    [MemberData(nameof(tables))]
    public void everyGameEndsWithAllCardsAndNoSecretTold(int seats, bool teams, int people)
    {
        var random = new Random(seats * 10 + people);
        var test = new TestTable(teams ? new Crazy2vs2ModelConfig() : new CrazyEightsModelConfig(), seats, people);
        string[] deck = [.. test.model.cardSet().cards().Select(card => card.hash).Order()];
        for (int game = 0; game < GAMES / tables.Count; game++)
        {
            CrazyEightsSettings rules = test.model.crazyEightsSettings();
            (rules.stackCards, rules.drawCardsUntilAvailable, rules.boostersEnabled) = (game % 2 == 0, game % 3 == 0, game % 5 != 0);
            Shield shield = test.model.players.player(0).shield;
            (shield.count, shield.shieldFromNormalWild, shield.shieldFromSuperWild) = (3, true, true);
            test.table.processMove(new StartGameMove(), 0);
            Assert.Equal(CardStatus.WAIT_DEALING, test.status.gameStatus);
            test.passUntil(() =>
            {
                foreach (int person in Enumerable.Range(0, people))
                {
                    playAnything(test, person, random);
                }
                Assert.Equal(deck, cardsOf(test.model));
                checkSecrets(test);
                return test.status.gameStatus == CardStatus.FINISHED;
            });
            Assert.True(test.status.result.findLastGameTeamWinner() >= 0);
        }
    }

    private static void playAnything(TestTable test, int seat, Random random)
    {
        List<Card> hand = test.model.playerCards(seat).cards();
        List<CrazyEightsCard> valid = test.status.playerOnTurn == seat ? CrazyEightsGameUtil.validDrops(test.model) : [];
        string anyCard = hand.Count > 0 ? hand[random.Next(hand.Count)].hash : "0R1";
        string[] colors = ["Y", "R", "G", "B", "S", "", "X"];
        PlayerMove move = random.Next(12) switch
        {
            0 => new CrazyEightsDropCardMove { card = anyCard, nextColor = colors[random.Next(7)] },
            1 => new CrazyEightsDropCardMove { card = "1S" + random.Next(14, 18), nextColor = colors[random.Next(7)] },
            2 => new CrazyEightsDropCardMove { card = "1Sx", nextColor = "R" },
            3 => new CrazyEightsDrawCardMove { numCards = new[] { -1, 0, 5, int.MaxValue }[random.Next(4)] },
            4 => new CrazyEightsPassMove { place = 77 },
            5 or 6 => new CrazyEightsPassMove(),
            7 or 8 => new CrazyEightsDrawCardMove(),
            _ => new CrazyEightsDropCardMove
            {
                card = valid.Count > 0 ? valid[0].hash : anyCard, nextColor = colors[random.Next(4)],
            },
        };
        move.gameId = 5;
        move.place = move.place == 0 ? seat : move.place;
        (int status, int onTurn) = (test.status.gameStatus, test.status.playerOnTurn);
        test.table.processMove(move, seat);
        if (onTurn != seat)
        {
            Assert.Equal((status, onTurn), (test.status.gameStatus, test.status.playerOnTurn));
        }
    }

    private static string[] cardsOf(CardModel model) =>
        [.. model.allCardBoxes().SelectMany(box => box.cards()).Select(card => card.hash).Where(card => card[1] != 'S').Order()];

    /// <summary>Nobody hears the text of a card that went into another team's hand.</summary>
    private static void checkSecrets(TestTable test)
    {
        foreach ((int receiver, Message message) in test.sent)
        {
            int seat = test.table.model.users.findUser(receiver)!.seatOnPlace;
            IEnumerable<(int seat, string card)> shown = message switch
            {
                DealCardsMove deal => deal.cards.SelectMany(hand => hand.Value.Select(card => (hand.Key, card))),
                CrazyEightsMove move => move.draws.SelectMany(draw => draw.cards.Select(card => (draw.drawer, card)))
                    .Concat(move.addToDealBox.Select(card => (-1, card))),
                _ => [],
            };
            Assert.All(shown, each => Assert.Equal(
                each.seat >= 0 && test.model.sameTeam(seat, each.seat), each.card != Card.BLANK));
        }
        test.sent.Clear();
    }
}
