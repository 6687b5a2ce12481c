using System.Text.RegularExpressions;
using client;
using core;
using engine;

namespace app;

/// <summary>
/// A table in any state it can come into: "table_8_30" has eight seats and 30 cards in the own hand, "team_4_7" is one with
/// teams. What happens there may follow: "_score" after a game, "_podium" and "_end" of a match, or what only this game has.
/// </summary>
public sealed partial class ShownTable
{
    /// <summary>Eight seats and a whole deck.</summary>
    public const string FULLEST = "table_8_7";

    private const int USER = 1;
    private const double STANDING = 0.001;
    private const double LONGEST_SECONDS = 100;

    /// <summary>Then the score covers it.</summary>
    private const double PODIUM_SECONDS = 3.8;

    private static readonly string[] ENDS = ["score", "end", "podium"];

    private readonly QuickGame game;
    private readonly int id;
    private readonly SampleTable sample;

    /// <summary>Joins it, as the program does at its start; the player looks at the first menu.</summary>
    public ShownTable(KnownGame main, QuickGame game, int id, int seats, int ownCards)
    {
        (this.game, this.id, sample) = (game, id, main.sampleTable(game, seats, ownCards));
        CardModelResult result = sample.status.result;
        for (int seat = 0; seat < seats; seat++)
        {
            result.addTotalPoints(seat, seat * 37 % 160);
        }
        var me = new ClientUser { id = USER, name = "Player", imageId = "character_1", animal = "Lion", isOperator = true };
        ShownClient.tell(new JoinMove
        {
            asResponse = true, gameId = id, userId = USER, gameType = game.gameType, gameName = "shown", users = [me],
            status = sample.status, settings = sample.settings,
            cardBoxes =
            [
                .. sample.boxes,
                .. Enumerable.Range(0, GuiModel.SEATS).Select(seat => new ClientCardBox(
                    CardBox.PLAYER_CARDS + seat, seat < seats ? sample.hands[seat].Select(_ => Card.BLANK) : [])),
            ],
            computerPlayers = [.. Enumerable.Range(1, GuiModel.SEATS).Select(each => ComputerPlayer.computerPlayerByAvatar("character_" + each)!)],
        });
        ShownClient.settle(() => ShownClient.get<ClientGames>().clientModelById(new(0, id)) is { ownUserId: USER });
    }

    /// <summary>An edition without quick games has tables all the same.</summary>
    public static QuickGame[] gamesOf(KnownGame main) =>
        main.quickGames is { Length: > 0 } games ? games : [.. main.rules.gameTypes.Select(type => new QuickGame(type, ""))];

    /// <summary>Nobody has a score where nobody has opponents.</summary>
    private static string[] endsOf(KnownGame game) => game.hasOpponents ? ENDS : [];

    /// <summary>By which <see cref="show"/> knows it.</summary>
    public string name => $"{(game.isForTeams ? "team" : "table")}_{sample.hands.Length}_{sample.hands[0].Count}";

    /// <summary>What can follow the seats and cards of a table.</summary>
    public IEnumerable<string> moments => [.. sample.moments.Keys, .. endsOf(ShownClient.get<PlayableGame>())];

    /// <inheritdoc cref="SampleTable.usual"/>
    public string usual => sample.usual;

    private static ClientModel? model => ShownClient.get<ActiveGame>().clientModel;

    /// <summary>False when the name is none of a table of this edition.</summary>
    public static bool show(string name, GameConfigs games, KeyValueStore store)
    {
        Match match = namePattern().Match(name);
        string kind = match.Groups["kind"].Value;
        bool isTeam = kind == "team";
        KnownGame? shown = isTeam || kind == "table" ? games.main : games.withoutEdition.FirstOrDefault(each => each.quickGames[0].gameType == kind);
        if (shown == null || gamesOf(shown).OrderBy(each => each.isForTeams != isTeam).FirstOrDefault(each => !isTeam || each.isForTeams) is not { } game
            || !game.numPlayers.Contains(int.Parse(match.Groups["seats"].Value)))
        {
            return false;
        }
        string moment = match.Groups["moment"].Value;
        int seats = int.Parse(match.Groups["seats"].Value);
        int cards = int.Parse(match.Groups["cards"].Value);
        if (moment.Length > 0 && !endsOf(shown).Contains(moment) && !shown.sampleTable(game, seats, cards).moments.ContainsKey(moment))
        {
            return false;
        }
        ShownClient.start(games, store);
        var table = new ShownTable(shown, game, 1, seats, cards);
        table.enter();
        table.bring(moment);
        return true;
    }

    /// <summary>The player takes his seat.</summary>
    public void enter()
    {
        ShownClient.get<ActiveGame>().localTable = id;
        ShownClient.tell(new EnterGameLocalMessage { gameId = id });
        ShownClient.tell(new FocusGameLocalMessage { gameId = id });
        ShownClient.settle(() => model != null);
        CardModelResult result = sample.status.result;
        ShownClient.tell(new SeatOnPlaceMove
        {
            asResponse = true, gameId = id, userId = USER, cards = sample.hands[0], status = sample.status, settings = sample.settings,
            teamMatesCards =
            [
                .. Enumerable.Range(1, result.numPlayers - 1).Where(seat => sample.arePartnersOpen && result.findTeam(seat) == result.findTeam(0))
                    .Select(seat => new ClientCardBox(CardBox.PLAYER_CARDS + seat, sample.hands[seat])),
            ],
        });
        ShownClient.settle(() => model!.ownSeatOnPlace() == 0);
    }

    /// <param name="moment">One of <see cref="moments"/>, or empty for the table as it is.</param>
    public void bring(string moment)
    {
        if (sample.moments.TryGetValue(moment, out Action<IServiceProvider>? happen))
        {
            happen(ShownClient.parts);
            if (sample.heldAfter.TryGetValue(moment, out double seconds))
            {
                ShownClient.settle(() => false, seconds);
                Application.speed = Speed.factor = STANDING;
            }
            else
            {
                ShownClient.settle();
            }
        }
        else if (moment.Length > 0)
        {
            finish(moment != "score", moment == "podium" ? PODIUM_SECONDS : LONGEST_SECONDS);
            Application.speed = Speed.factor = moment == "podium" ? STANDING : 1;
        }
    }

    private void finish(bool isMatchOver, double seconds)
    {
        CardStatus status = model!.status!;
        CardModelResult result = status.result;
        for (int seat = 0; seat < result.numPlayers; seat++)
        {
            result.lastGamePoints[seat] = seat == 0 ? 84 : result.findTeam(seat) == 0 ? 0 : -7 * seat;
        }
        status.gameStatus = CardStatus.FINISHED;
        result.addTotalPoints(0, (isMatchOver ? result.pointsToWin + 84 : 84) - result.totalPoints[0]);
        ShownClient.tell(new FinishGameMove { gameId = id, status = status, finishSession = isMatchOver });
        ShownClient.settle(() => EngineUtil.findInMenu("score_menu").activeSelf, seconds);
    }

    [GeneratedRegex("^(?<kind>[a-z_]+)_(?<seats>[1-8])_(?<cards>[0-9]|[1-4][0-9])(_(?<moment>[a-z_]+))?$")]
    private static partial Regex namePattern();
}
