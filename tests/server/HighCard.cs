/*
 * Defines High Card, a two-seat card game, from its rules and messages to its server table and one
 * mission. HighCardRules is the way in: it registers the serializers and the mission and makes the
 * HighCardCreator, which builds the cards, model, game and server table. A move reaches
 * HighCardMoveProcessor, which lets HighCardGame.play change the table and then sends the answer
 * back. The game goes from begin to dealCards, through moves until the hands are empty, and then
 * to finish, with the model's status saying which step is due. Model, settings and state have
 * matching import and export code, so a new value has to be added to each of them and to its
 * serializer.
 */
using core;

namespace tests;

/// <summary>
/// The smallest game that needs what Crazy Eights does without: piles of won cards, values of its own in the store, a
/// variant, and missions that insist on a rule. The higher card takes both; whoever took more cards wins.
/// </summary>
public class HighCardRules : GameRules
{
    public override IReadOnlyList<CardModelConfig> gameTypes { get; } = [new HighCardConfig()];

    public override void registerMessages(SerializersPool pool) =>
        pool.registerAll(new HighCardMoveSerializer(pool), new HighCardSettingsSerializer(pool), new HighCardStateSerializer(pool));

    public override void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory)
    {
        // The mission below names its objective by LowWinsProcessor.TYPE and is given this same
        // pool, so the processor is registered before the mission is made.
        processors.register(new LowWinsProcessor());
        factory.registerCreator(HighCardConfig.TYPE, LowWinsProcessor.TYPE, new DayOfOneMission(processors));
    }

    public override ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, core.Timer timer) =>
        new HighCardCreator(type, users, sender, config, timer);
}

public class HighCardConfig() : CardModelConfig(2, 2, 3)
{
    public const string TYPE = "high_card";

    public override string gameName() => "High Card";
    public override string gameType() => TYPE;
}

public class HighCardMove : PlayerMove
{
    /// <summary>
    /// Ties the move to its serializer and to the processor that HighCardServerGame adds, so it has
    /// to differ from the numbers of other messages.
    /// </summary>
    public const int TYPE = 9001;

    public HighCardMove() => type = TYPE;

    public string card { get; set; } = "";
}

public class HighCardMoveSerializer(SerializersPool pool) : RecordSerializer<HighCardMove>(HighCardMove.TYPE, pool,
    new Fields<HighCardMove>().inline(PlayerMove.PLAYER_MOVE_TYPE).text(m => m.card, (m, v) => m.card = v));

public class HighCardSettings : CardSettings
{
    public const int TYPE = 9002;

    public HighCardSettings() => type = TYPE;

    public bool lowWins { get; set; }
    public int pointsToWin { get; set; } = 10;

    /// <summary>
    /// Settings of another kind pass on just what the base class copies; lowWins and pointsToWin
    /// then keep their values.
    /// </summary>
    public override void import(CardSettings settings)
    {
        base.import(settings);
        if (settings is HighCardSettings other)
        {
            (lowWins, pointsToWin) = (other.lowWins, other.pointsToWin);
        }
    }
}

/// <summary>
/// Adds its own two fields to those of the base settings. A further setting needs an entry here as
/// well as a copy in import.
/// </summary>
public class HighCardSettingsSerializer(SerializersPool pool) : RecordSerializer<HighCardSettings>(HighCardSettings.TYPE, pool,
    new Fields<HighCardSettings>().wrapped(CardSettings.CARD_SETTINGS_TYPE)
        .flag(s => s.lowWins, (s, v) => s.lowWins = v).number(s => s.pointsToWin, (s, v) => s.pointsToWin = v));

public class HighCardState : CardModelState
{
    public const int TYPE = 9003;

    public HighCardState() => type = TYPE;

    public List<int> takers { get; } = [];
}

public class HighCardStateSerializer(SerializersPool pool) : RecordSerializer<HighCardState>(HighCardState.TYPE, pool,
    new Fields<HighCardState>().wrapped(CardModelState.CARD_MODEL_STATE_TYPE).numbers(s => s.takers));

public class HighCardModel(CardModelConfig config, Players players, CardsOnTable cardsOnTable)
    : CardModel(config, new CardStatus(new CardModelResult()), new HighCardSettings(), players, cardsOnTable)
{
    /// <summary>Who took the cards, trick by trick.</summary>
    public List<int> takers { get; } = [];

    /// <summary>
    /// Supplies the state object that export casts to HighCardState; a plain state here would make
    /// that cast throw.
    /// </summary>
    protected override CardModelState createModelState() => new HighCardState();

    public override CardModelState export()
    {
        var state = (HighCardState)base.export();
        state.takers.AddRange(takers);
        return state;
    }

    /// <summary>
    /// The cast demands a state of this game; one of another kind throws after the base part has
    /// been taken over.
    /// </summary>
    public override void import(CardModelState state)
    {
        base.import(state);
        takers.AddRange(((HighCardState)state).takers);
    }
}

public class HighCardGame(HighCardModel tableModel, string variant) : CardGame(tableModel)
{
    public string variant { get; } = variant;

    /// <summary>
    /// Forgets the tricks of the last game and leaves seat 0 to lead once the cards are dealt.
    /// </summary>
    protected override bool begin()
    {
        shuffleAllCards();
        tableModel.takers.Clear();
        (model.status.playerOnTurn, model.status.gameStatus) = (0, CardStatus.WAIT_DEALING);
        return true;
    }

    public override ResultMessage dealCards()
    {
        // Seats get cards in turn: for hands of three the loop runs six times and serves 0, 1, 0,
        // 1, 0, 1. The dealing box must hold that many cards, as its first card is taken without a
        // check.
        for (int dealt = 0; dealt < 2 * model.modelConfig.dealCardsPerUser(); dealt++)
        {
            CardModelUtil.moveCardToTheBox(model.dealCards(), model.playerCards(dealt % 2), model.dealCards().firstCard()!);
        }
        model.status.gameStatus = CardStatus.WAIT_FOR_MOVE;
        return new ResultMessage(ResultCode.SUCCESS);
    }

    public ResultMessage play(HighCardMove move)
    {
        // A refused move leaves the table untouched, yet its code and the move's uuid still go
        // into the answer.
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        if (code == ResultCode.SUCCESS)
        {
            CardModelUtil.moveCardToTheBox(model.playerCards(move.place), model.bottomCards(), model.cardSet().deserializeCard(move.card)!);
            // Holds while a trick is half played; when the second card completes it, take
            // overwrites this with the taker.
            model.status.playerOnTurn = 1 - move.place;
            // Matches when exactly two cards lie on the table. The first was led by the other
            // seat, the second is the one just played by move.place.
            if (model.bottomCards().cards() is [var led, var answer])
            {
                // The comparison binds tighter than the inequality, so lowWins turns its outcome
                // round. With 7 led and 4 answered, the leader takes both cards normally (true !=
                // false), but the answerer takes them when low wins (true != true). Equal numbers
                // can't meet, since the pack has each number once.
                bool ledWins = led.number >= answer.number != ((HighCardSettings)model.settings).lowWins;
                take(ledWins ? 1 - move.place : move.place);
            }
        }
        return new ResultMessage(code, move.uuid);
    }

    protected override void finish(bool updateResult)
    {
        // Without updateResult the loop doesn't run and the points stay as they are. A point is
        // one taken card, so each trick is worth two.
        for (int seat = 0; updateResult && seat < 2; seat++)
        {
            model.status.result.lastGamePoints[seat] = model.cardsOnTable.takenCards(seat).size();
            model.status.result.addTotalPoints(seat, model.status.result.lastGamePoints[seat]);
        }
    }

    /// <summary>
    /// Tells who took the earlier tricks as a string of seats: takers 0, 1, 1 become "011". Place
    /// -1 is no seat, so this can't be taken for a played card.
    /// </summary>
    public override Move userJoined() => new HighCardMove { place = -1, card = string.Concat(tableModel.takers) };

    private void take(int taker)
    {
        tableModel.takers.Add(taker);
        // Works on a copy of the list, because moving a card out of the box would change what is
        // being walked through.
        model.bottomCards().cards().ToList()
            .ForEach(card => CardModelUtil.moveCardToTheBox(model.bottomCards(), model.cardsOnTable.takenCards(taker), card));
        model.status.playerOnTurn = taker;
        // Runs after both seats have played equally many cards, so an empty hand of the taker
        // means the other is empty too and the game can finish. Otherwise the taker leads the next
        // trick.
        model.status.gameStatus = model.playerCards(taker).isEmpty() ? CardStatus.WAIT_FOR_FINISH : CardStatus.WAIT_FOR_MOVE;
    }
}

public class HighCardMoveProcessor(CardServerGame table) : MoveProcessor<HighCardMove>(table)
{
    protected override void process(HighCardMove move, int senderId)
    {
        ResultMessage answer = ((HighCardGame)model.game).play(move);
        // Only an accepted move is booked; the sender gets his answer in both cases.
        if (answer.isSuccess)
        {
            bookMove(move, senderId);
        }
        sendAnswerBack(move, answer, senderId);
    }
}

public class HighCardServerModel(
    ServerGameLifecycleParams life, CardGame game, GlobalUsers users, GeneralConfig config, core.Timer timer)
    : CardServerGameModel(life, game, users, config, new MovesPlayedInGame(timer), timer)
{
    /// <summary>
    /// Keeps the limit in the result, where total points are counted, in step with the settings
    /// whenever these change.
    /// </summary>
    protected override void settingsChanged() => status().result.pointsToWin = ((HighCardSettings)settings()).pointsToWin;
}

public class HighCardServerGame : CardServerGame
{
    public HighCardServerGame(CardServerGameModel model, Config config, MessageSender sender, core.Timer timer) : base(model, config, sender, timer) =>
        addProcessor(HighCardMove.TYPE, new HighCardMoveProcessor(this));

    protected override long waitForComputerMove() => 500;

    /// <summary>
    /// Plays the first card of the hand without regard to skill, and sends it through processMove,
    /// so that it meets the same checks as a person's move. The hand must not be empty.
    /// </summary>
    public override void playComputerMove(int place, float skill, int senderId) =>
        processMove(new HighCardMove { gameId = model.id, place = place, card = model.playerCards(place).firstCard()!.hash }, senderId);
}

public class HighCardCreator(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, core.Timer timer) : ServerGameCreator
{
    private const int HIGHEST = 10;

    public CardServerGame createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        // One pile for each seat; take fills them and finish counts them by seat number.
        var boxes = new CardsOnTable(new CardSet(), new CardBox(CardBox.DEAL_CARDS), new CardBox(CardBox.BOTTOM_CARDS), takenPiles: 2);
        // Ten cards of one suit, numbered 1 to 10 without repeats, which is why a trick has no
        // ties.
        for (int number = 1; number <= HIGHEST; number++)
        {
            boxes.cardSet.addCard(new Card(0, number, "H"));
        }
        boxes.cardSet.putCardsToCardBox(boxes.dealCards);
        // There are two seats whatever numPlayers says, as play and take find the opponent by 1 -
        // place.
        var model = new HighCardModel(type, new Players(2, 2), boxes);
        model.changeNumberOfPlayers(2);
        return new HighCardServerGame(
            new HighCardServerModel(lifecycleParams, new HighCardGame(model, additionalInfo), users, config.generalConfig, timer), config, sender, timer);
    }
}

/// <summary>A mission for which the lower card must win.</summary>
public class LowWinsProcessor : MissionObjectiveProcessor
{
    public const int TYPE = 9900;

    public override int type() => TYPE;
    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move) => new();
    /// <summary>
    /// This is where the mission insists on its rule, while process gives back a new result
    /// whatever the move. Settings of other games pass unchanged, because the cast gives null and
    /// the assignment is then skipped.
    /// </summary>
    public override void filterSettings(CardSettings settings) => (settings as HighCardSettings)?.lowWins = true;
}

public class DayOfOneMission(MissionObjectiveProcessorPool pool) : MissionCreator(pool)
{
    public override bool isAllMissions() => true;
    /// <summary>
    /// Difficulty makes no difference here: each value is accepted, and createObjective sets the
    /// same target of 1 for all of them.
    /// </summary>
    public override bool supportsDifficulty(float difficulty) => true;
    public override string additionalInfo() => "solo";
    public override MissionObjective createObjective(float difficulty) => new() { objectiveType = LowWinsProcessor.TYPE, targetPoints = 1 };
    public override List<LocalMission> createAllMissions(long validUntil) => [createSingleMission(HighCardConfig.TYPE, 2, 0, validUntil)];
}
