/*
 * Sets up the real client with a local server component and feeds it made-up messages until it
 * shows the table that the name describes. The static show parses the name, builds the table
 * through the constructor and then plays the wanted moment with stack or finish. After messages,
 * settle runs the engine's clock until the client has caught up, so each step can count on the
 * state that the one before has left. All clocks run faster meanwhile and get their final speed at
 * the end. The services are static, so get works only after a table has been shown.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using client;
using core;
using crazy2vs2;
using crazyeights;
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace app;

/// <summary>
/// A table of the real client in any state it can come into, without a server, for people who draw tables and measure them:
/// "table_8_30" has eight seats and 30 cards in the own hand, "team_4_7" is one with teams.
/// What happens there may follow: "_stack" of draw cards, "_score" after a game, "_podium" and "_end" of a match.
/// </summary>
public sealed partial class ShownTable
{
    /// <summary>Eight seats and a whole deck.</summary>
    public const string FULLEST = "table_8_7";

    private const int USER = 1;
    private const int TABLE = 1;
    private const int PILE = 16;
    private const int DECKS = 2;
    private const int SETTLING_SPEED = 10;
    /// <summary>
    /// Nearly stops the clocks, so that the podium stays in view.
    /// </summary>
    private const double STANDING = 0.001;
    /// <summary>
    /// After so long settle gives up waiting, without an error.
    /// </summary>
    private const double LONGEST_SECONDS = 100;

    /// <summary>Then the score covers it.</summary>
    private const double PODIUM_SECONDS = 2.6;

    /// <summary>Steps may be planned for so long after the last movement.</summary>
    private const double STILL_SECONDS = 1.2;

    private static ServiceProvider? services;

    private readonly string gameType;
    private readonly int seats;
    /// <summary>
    /// Cards are popped from the end of the shuffled order. Hands and pile share this one stack, so
    /// the order of the deals decides who holds what.
    /// </summary>
    private readonly Stack<string> deck = new(shuffledDeck());

    private ShownTable(GameConfigs games, string gameType, int seats, int ownCards, KeyValueStore store)
    {
        (this.gameType, this.seats) = (gameType, seats);
        var texts = new ResourceTexts();
        var component = new ServerComponent(ConfigReader.load(texts, "configs/local_server"), store, games.rules);
        services = ClientComposition.build(games,
            ConfigReader.load(texts, "configs/client"), store, texts, component, new core.Timer());
        var client = get<Client>();
        client.start();
        // Has to be added before the first settle, which is what drives the client's clock here.
        Application.fixedTick.add(client.fixedTick);
        Application.quitting.add(client.pause);
        settle(() => true);
        join(ownCards);
    }

    private static ClientGames clientGames => get<ClientGames>();
    /// <summary>
    /// Null until a table has been entered; join waits for it, and the methods after it count on
    /// it.
    /// </summary>
    private static ClientModel? model => get<ActiveGame>().clientModel;

    /// <summary>A part of the client that shows the table.</summary>
    public static T get<T>() where T : notnull => services!.GetRequiredService<T>();

    /// <summary>False when the name is none of a table.</summary>
    public static bool show(string name, GameConfigs games, KeyValueStore store)
    {
        Match match = namePattern().Match(name);
        if (!match.Success)
        {
            return false;
        }
        bool isTeam = match.Groups["kind"].Value == "team";
        Stage.build();
        // Engine and rules have a factor each; both have to be equal, or their clocks drift apart.
        Application.speed = Speed.factor = SETTLING_SPEED;
        var shown = new ShownTable(games, isTeam ? Crazy2vs2ModelConfig.TYPE : CrazyEightsModelConfig.TYPE,
            int.Parse(match.Groups["seats"].Value), int.Parse(match.Groups["cards"].Value), store);
        // Empty when the name ends after the cards; the table is then left as join made it.
        string moment = match.Groups["moment"].Value;
        if (moment == "stack")
        {
            shown.stack();
        }
        else if (moment.Length > 0)
        {
            // A score follows a single game, podium and end follow a whole match. For the podium
            // the waiting is cut short before the score appears.
            shown.finish(moment != "score", moment == "podium" ? PODIUM_SECONDS : LONGEST_SECONDS);
        }
        Application.speed = Speed.factor = moment == "podium" ? STANDING : 1;
        return true;
    }

    /// <summary>
    /// Joins first as a spectator of blank cards, then opens the table, and takes the seat last;
    /// only that message brings the own cards. Each step waits for the one before.
    /// </summary>
    private void join(int ownCards)
    {
        var result = isTeam ? new Crazy2vs2ModelResult() : new CrazyEightsModelResult();
        var status = new CrazyEightsStatus(result);
        status.changeNumPlayers(seats);
        for (int seat = 0; seat < seats; seat++)
        {
            result.addTotalPoints(seat, seat * 37 % 160);
        }
        List<string> hand = deal(ownCards);
        // The others get as many cards as the own hand if the deck allows it, and the pile's 16
        // are kept back. With 82 cards left at eight seats, that is (82 - 16) / 7 = 9 each.
        int others = Math.Min(ownCards, (deck.Count - PILE) / Math.Max(1, seats - 1));
        // Makes a box for every seat the screen knows; those beyond the seats in play stay empty.
        List<ClientCardBox> hands = [.. Enumerable.Range(0, GuiModel.SEATS).Select(seat =>
            new ClientCardBox(CardBox.PLAYER_CARDS + seat, seat == 0 ? hand : seat < seats ? deal(others) : []))];
        // The last card lies on top. Its second character, after the digit of the deck, is the
        // current color.
        List<string> pile = deal(PILE);
        (status.gameStatus, status.playerOnTurn) = (CardStatus.WAIT_FOR_MOVE, 0);
        (status.bottomCard, status.currentColor) = (CrazyEightsCard.parse(pile[^1]), pile[^1][1..2]);
        var me = new ClientUser { id = USER, name = "Player", imageId = "character_1", animal = "Lion", isOperator = true };
        var settings = new CrazyEightsSettings();
        tell(new JoinMove
        {
            asResponse = true, gameId = TABLE, userId = USER, gameType = gameType, gameName = "shown", users = [me], status = status,
            cardBoxes =
            [
                new(CardBox.DEAL_CARDS, deck.Select(_ => Card.BLANK)), new(CardBox.BOTTOM_CARDS, pile),
                .. hands.Select(box => new ClientCardBox(box.name, box.cards.Select(_ => Card.BLANK))),
            ],
            computerPlayers = [.. Enumerable.Range(1, GuiModel.SEATS).Select(each => ComputerPlayer.computerPlayerByAvatar("character_" + each)!)],
            settings = settings,
        });
        settle(() => clientGames.clientModelById(new(0, TABLE)) is { ownUserId: USER });
        get<ActiveGame>().localTable = TABLE;
        tell(new EnterGameLocalMessage { gameId = TABLE });
        tell(new FocusGameLocalMessage { gameId = TABLE });
        settle(() => model != null);
        // In a team game the hands of the other even seats come along: seat 2 of four, seats 2, 4
        // and 6 of eight.
        tell(new SeatOnPlaceMove
        {
            asResponse = true, gameId = TABLE, userId = USER, cards = hand, status = status, settings = settings,
            teamMatesCards = isTeam ? [.. hands.Where((box, seat) => seat > 0 && seat < seats && seat % 2 == 0)] : [],
        });
        settle(() => model!.ownSeatOnPlace() == 0);
    }

    private bool isTeam => gameType == Crazy2vs2ModelConfig.TYPE;

    private void stack()
    {
        var status = (CrazyEightsStatus)model!.status!;
        // The pass of place 1 carries this status, and with it the stacked cards, to the client.
        status.stackedCards = 6;
        tell(new CrazyEightsPassMove { gameId = TABLE, place = 1, status = status });
        settle(() => true);
    }

    private void finish(bool isMatchOver, double seconds)
    {
        var status = (CrazyEightsStatus)model!.status!;
        CardModelResult result = status.result;
        for (int seat = 0; seat < seats; seat++)
        {
            // The own seat gets 84, others of team 0 get nothing, and the rest lose 7 times their
            // seat, so seat 3 has -21.
            result.lastGamePoints[seat] = seat == 0 ? 84 : result.findTeam(seat) == 0 ? 0 : -7 * seat;
        }
        status.gameStatus = CardStatus.FINISHED;
        // The own seat began with 0 points, so adding pointsToWin brings it exactly to the end of
        // the match.
        result.addTotalPoints(0, isMatchOver ? result.pointsToWin : 84);
        tell(new FinishGameMove { gameId = TABLE, status = status, finishSession = isMatchOver });
        settle(() => EngineUtil.findInMenu("score_menu").activeSelf, seconds);
    }

    private static void tell(Message message) => clientGames.process(message, 0);

    /// <summary>Until what was told is shown and nothing moves any more.</summary>
    private static void settle(Func<bool> isThere, double longest = LONGEST_SECONDS)
    {
        double begin = Application.seconds;
        long last = Stopwatch.GetTimestamp();
        // Ends 1.2 seconds after the last movement or at the longest time, whichever comes first.
        // Even a condition that is true at once costs the 1.2 seconds, in which delayed steps can
        // still begin.
        for (double movedAt = begin; Application.seconds < Math.Min(begin + longest, movedAt + STILL_SECONDS);)
        {
            Thread.Sleep(1);
            double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            last = Stopwatch.GetTimestamp();
            // Hands over the real time that has passed; the loop's limits are in the engine's
            // seconds.
            Application.advance(passed);
            // As long as the condition fails or a tween runs, the quiet time starts again from
            // now.
            movedAt = isThere() && Tweens.count == 0 ? movedAt : Application.seconds;
        }
    }

    /// <summary>
    /// Makes a list at once, since a lazy sequence would pop new cards each time it is read. Throws
    /// if the deck runs out.
    /// </summary>
    private List<string> deal(int count) => [.. Enumerable.Range(0, count).Select(_ => deck.Pop())];

    /// <summary>The same order every time.</summary>
    private static IEnumerable<string> shuffledDeck()
    {
        string[] cards =
        [
            .. from deck in Enumerable.Range(0, DECKS) from color in CrazyEightsCard.STRING_COLORS
               from number in Enumerable.Range(1, CrazyEightsCard.WILD_COLOR_NUMBER) select $"{deck}{color}{number}",
        ];
        // The fixed seed gives the same order in each run, so pictures of the same name can be
        // compared.
        new Random(8).Shuffle(cards);
        return cards;
    }

    /// <summary>
    /// Teams need 4, 6 or 8 seats, so "team_5_7" is no table, while "table_5_7" is one. The own
    /// hand holds 1 to 49 cards, written without a leading zero.
    /// </summary>
    [GeneratedRegex("^(?<kind>table|team(?=_[468]))_(?<seats>[2-8])_(?<cards>[1-9]|[1-4][0-9])(_(?<moment>podium|score|end|stack))?$")]
    private static partial Regex namePattern();
}
