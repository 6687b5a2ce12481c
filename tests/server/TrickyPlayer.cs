/*
 * Plays through the loop of WirePlayer, which asks nextMove for a request and hands each message
 * to see. While a booster's name is still in the set left, nextMove may ask for it; see removes
 * the name once the server's message shows the effect. A refused booster therefore stays in the
 * set and is tried again. Off turn, requests alternate between new rules and the base class's
 * start of a game.
 */
using core;
using crazyeights;

namespace tests;

/// <summary>Changes the rules before each game, and uses every booster until each has been accepted.</summary>
public class TrickyPlayer(WireClient wire, int table, int ownSeat, int seats) : WirePlayer(wire, table, ownSeat)
{
    private readonly HashSet<string> left = ["spy", "draw five", "super wild colour", "super wild draw two", "shield"];
    private int games;
    private bool rulesChanged;

    /// <summary>What has not been accepted yet.</summary>
    public string missing => string.Join(", ", left);

    protected override Move nextMove()
    {
        if (!isOnTurn)
        {
            // The first call sends rules(0) and raises games to 1, the second starts that game.
            // During play games is thus one ahead of the number its rules were made from, and an
            // odd value means boosters are on.
            rulesChanged = !rulesChanged;
            return rulesChanged ? new ModifyGameMove { settings = rules(games++) } : base.nextMove();
        }
        // a stack must be answered or drawn, and half of the games have no boosters
        bool mayTry = status.stackedCards == 0 && games % 2 == 1;
        // One name is tried at a time. "shield" has no move here and leads to ordinary play, as it
        // is sent at the start of a game.
        return (mayTry ? left.FirstOrDefault() : null) switch
        {
            "spy" => new SpyMove { place = seat },
            "draw five" => new CrazyEightsDrawCardMove { place = seat, numCards = 5 },
            "super wild colour" => new CrazyEightsDropCardMove { place = seat, card = "1S15", nextColor = "G" },
            "super wild draw two" => new CrazyEightsDropCardMove { place = seat, card = "1S16", nextColor = status.currentColor! },
            _ => base.nextMove(),
        };
    }

    protected override void see(Message news)
    {
        // The base class must take in the news first, because the colour check below reads the
        // status after the move.
        base.see(news);
        switch (news)
        {
            case StartGameMove:
                client.send(new ShieldMove
                {
                    gameId = gameId, shield = { count = 9, shieldFromNormalWild = true, shieldFromSuperWild = true, shieldFromSpy = true },
                });
                break;
            case SpyMove { positions.Count: > 0 }:
                left.Remove("spy");
                break;
            case CrazyEightsDrawCardMove { numCards: 5 } five when five.draws[0].cards.Count == 5:
                left.Remove("draw five");
                break;
            case CrazyEightsDropCardMove { card: "1S15" }:
                left.Remove(status.currentColor == "G" ? "super wild colour" : "");
                break;
            case CrazyEightsDropCardMove { card: "1S16" } two when two.draws.TrueForAll(draw => draw.cards.Count == 2):
                left.Remove("super wild draw two");
                break;
        }
        if ((news as CrazyEightsMove)?.draws.Exists(draw => draw.drawer == seat && draw.shield > 0) == true)
        {
            left.Remove("shield");
        }
    }

    /// <summary>
    /// With two seats, game 0 has just boosters and spying, game 1 just stacking (3 % 3 = 0), and
    /// game 2 boosters, spying and drawing until a card fits (4 % 4 = 0).
    /// </summary>
    private CrazyEightsSettings rules(int game) => new()
    {
        boostersEnabled = game % 2 == 0, spyingEnabled = game % 2 == 0,
        stackCards = (game + seats) % 3 == 0, drawCardsUntilAvailable = (game + seats) % 4 < 2,
    };
}
