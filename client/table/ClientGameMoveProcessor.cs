/*
 * Keeps a ClientModel in step with its table: the constructor maps message types to handlers, and
 * process runs the one that fits. An own card may be shown before the server confirms it;
 * model.speculatedMoves holds that move meanwhile. checkForRollbackSpeculatedMove returns a
 * refusal if the move can't stand, and that refusal, passed to process, makes answer undo it.
 * Games extend this with addProcessor, addMove and the virtual methods.
 */
using core;

namespace client;

/// <summary>Applies the messages of a table to its model; a game adds its own. Runs on the client worker.</summary>
public class ClientGameMoveProcessor
{
    private const string COMPUTER_MARK = " BOT";

    private readonly Dictionary<int, Action<Message>> processors = [];
    /// <summary>
    /// Types registered through addMove. Those from the constructor aren't among them, so a shown
    /// card survives a join or a change of settings.
    /// </summary>
    private readonly HashSet<int> gameMoves = [];
    private readonly InQueue inQueue;
    private readonly GlobalMissionPool missionPool;

    public ClientGameMoveProcessor(ClientModel model, ClientModelUtil modelUtil, InQueue inQueue, GlobalMissionPool missionPool)
    {
        (this.model, this.modelUtil, this.inQueue, this.missionPool) = (model, modelUtil, inQueue, missionPool);
        addProcessor<JoinMove>(JoinMove.TYPE, join);
        addProcessor<SeatOnPlaceMove>(SeatOnPlaceMove.TYPE, seatOnPlace);
        addProcessor<StandUpMove>(StandUpMove.TYPE, standUp);
        addProcessor<StartGameMove>(StartGameMove.TYPE, startGame);
        addProcessor<FinishGameMove>(FinishGameMove.TYPE, finishGame);
        addProcessor<StopGameMove>(StopGameMove.TYPE, clearBoxes);
        addProcessor<DealCardsMove>(DealCardsMove.TYPE, dealCards);
        addProcessor<ChangeNumPlayersMove>(ChangeNumPlayersMove.TYPE, changeNumPlayers);
        addProcessor<KickUserMove>(KickUserMove.TYPE, kickUser);
        addProcessor<LeaveMove>(LeaveMove.TYPE, leave);
        addProcessor<ModifyGameMove>(ModifyGameMove.TYPE, modifyGame);
        addProcessor<SpyMove>(SpyMove.TYPE, spy);
        // Changes nothing but the status.
        addProcessor<ResetScoreMove>(ResetScoreMove.TYPE, processDefault);
        addProcessor<UserInfoServerMsg>(UserInfoServerMsg.TYPE, userInfo);
        addProcessor<ChangeComputerPlayerMove>(ChangeComputerPlayerMove.TYPE, move => model.computerPlayers = move.computerPlayers);
    }

    protected ClientModel model { get; }
    protected ClientModelUtil modelUtil { get; }

    /// <summary>A server may send anything; what another game understands would stop this one.</summary>
    public bool isForThisGame(Message message) => message is not Move { status: { } status } || isOwnStatus(status);

    /// <summary>
    /// A card that was shown too early goes back before anything else happens in the game, as if the server had refused it;
    /// one that can't be played any more is refused before it is shown.
    /// </summary>
    public ResultMessage? checkForRollbackSpeculatedMove(Message next)
    {
        SpeculatedMove? own = model.speculatedMoves.get();
        if (next is PlayerMove { speculated: true })
        {
            // Without a pending move the ids can't be equal, so the speculated move is refused.
            // Otherwise the player must still sit on the seat he played from, and the card must be
            // playable.
            bool isPossible = own?.moveId == next.uuid && own.place == model.ownSeatOnPlace() && isPlayable(own);
            return isPossible ? null : refusal(next.uuid);
        }
        // The confirmation of the own move carries its id and so is never in the way. Standing up
        // isn't a game move and counts only for the seat of the card: with a card shown from seat
        // 2, somebody leaving seat 1 changes nothing.
        bool isInTheWay = own is { isShown: true } && own.moveId != next.uuid
            && (gameMoves.Contains(next.type) || (next is StandUpMove standUp && standUp.place == own.place));
        return isInTheWay ? refusal(own!.moveId) : null;
    }

    /// <summary>The others concern only what is shown.</summary>
    public bool isProcessed(Message message) => processors.ContainsKey(message.type);

    public void process(Message message)
    {
        // Before the handler, which can then read isShown on the move and finds a refused card
        // already put back.
        if (model.speculatedMoves.get() is { } own)
        {
            answer(own, message);
        }
        if (processors.TryGetValue(message.type, out Action<Message>? processor))
        {
            processor(message);
        }
    }

    /// <summary>
    /// The first handler of a type wins and a later one is silently ignored. The constructor here
    /// runs before that of a subclass, so a game can't replace a handler this way. The type must
    /// belong to M, or the cast throws when a message arrives.
    /// </summary>
    protected void addProcessor<M>(int type, Action<M> processor) where M : Message =>
        processors.TryAdd(type, message => processor((M)message));

    /// <summary>A move of the game itself: an own card that is shown already can't stay on the table when another one comes.</summary>
    protected void addMove<M>(int type, Action<M> processor) where M : Move
    {
        addProcessor(type, processor);
        gameMoves.Add(type);
    }

    /// <summary>
    /// Asked only about a move that carries a status; other messages pass isForThisGame without it.
    /// </summary>
    protected virtual bool isOwnStatus(CardStatus status) => true;

    /// <summary>
    /// A move without a status leaves the last one in force.
    /// </summary>
    protected void processDefault(Move move) => model.status = move.status ?? model.status;

    /// <summary>A hand that is seen for moments is found in order.</summary>
    private void spy(SpyMove move)
    {
        move.cards.ForEach(hand => modelUtil.refill(hand, hand.cards));
        processDefault(move);
    }

    /// <summary>The card is still where the player took it from; another game may have begun since.</summary>
    protected virtual bool isPlayable(SpeculatedMove own) =>
        modelUtil.isExtraCard(own.card) || model.playerCards(own.place).cards.Contains(own.card);

    /// <summary>Undoes what the own move has changed. The table shows the card in the box in which it then lies.</summary>
    protected virtual void rollbackSpeculatedMove(SpeculatedMove own)
    {
        // An extra card belongs to no hand, so it only leaves the table.
        model.bottomCards().remove(own.card);
        if (!modelUtil.isExtraCard(own.card))
        {
            modelUtil.insert(model.playerCards(own.place), own.card);
        }
    }

    /// <summary>
    /// The answer method goes by the id and not by the code, so SUCCESS undoes the move all the
    /// same.
    /// </summary>
    private ResultMessage refusal(int moveId) => new(ResultCode.SUCCESS, moveId) { gameId = model.gameId };

    /// <summary>
    /// Follows the own move through its stages. With moveId 7, a speculated PlayerMove 7 sets
    /// isShown; the confirmed PlayerMove 7 then takes isShown over and ends the speculation. A
    /// result for 7 instead puts the card back, and since isShown is false from then on, a second
    /// result undoes nothing.
    /// </summary>
    private void answer(SpeculatedMove own, Message message)
    {
        if (message is ResultMessage result && result.forMessage == own.moveId && own.isShown)
        {
            // pending until the table has shown it
            own.isShown = false;
            rollbackSpeculatedMove(own);
        }
        else if (message is PlayerMove move && move.uuid == own.moveId)
        {
            if (move.speculated)
            {
                own.isShown = true;
                // Leaves only this method: process still runs the handler, which applies the card
                // to the model.
                return;
            }
            move.isShown = own.isShown;
            model.speculatedMoves.clear();
        }
    }

    /// <summary>
    /// Serves two cases: news that somebody else has joined adds just that user, while the response
    /// to the own join fills the whole model.
    /// </summary>
    private void join(JoinMove move)
    {
        processDefault(move);
        if (!move.asResponse)
        {
            if (move.users.Find(user => user.id == move.userId) is { } newcomer)
            {
                model.addUser(newcomer);
            }
            return;
        }
        (model.ownUserId, model.name, model.code, model.userHasLeft) = (move.userId, move.gameName, move.code, false);
        (model.missionId, model.duelId, model.raceId, model.raceLevelNum) = (move.missionId, move.duelId, move.raceId, move.raceLevelNum);
        if (model.isOffline && missionPool.findLocalMissionById(move.missionId) is { } mission)
        {
            (model.missionType, model.questId) = (mission.objectives[0].objectiveType, mission.generalInfo.questId);
            // At this point the model knows the own user and the mission, but not yet the purpose,
            // users, settings and boxes of this message.
            prepare(mission);
        }
        else if (!model.isOffline && missionPool.findTournamentById(move.missionId) is { } tournament)
        {
            model.missionType = tournament.tournamentType;
        }
        // Needs the questId, so it comes after the search for the mission.
        model.purpose = Purpose.of(move, model.isOffline, model.questId);
        move.users.ForEach(model.addUser);
        model.computerPlayers = move.computerPlayers;
        model.settings = move.settings;
        foreach (ClientCardBox box in move.cardBoxes)
        {
            model.addCardBox(box);
            if (box.name.StartsWith(CardBox.PLAYER_CARDS))
            {
                modelUtil.refill(box, box.cards);
            }
        }
    }

    /// <summary>A game puts up what it knows of a mission before that begins.</summary>
    protected virtual void prepare(LocalMission mission) { }

    private void seatOnPlace(SeatOnPlaceMove move)
    {
        processDefault(move);
        // The status is taken over even if the user is unknown.
        if (model.user(move.userId) is not { } user)
        {
            return;
        }
        user.seatOnPlace = move.place;
        if (!move.asResponse)
        {
            tellOfSeat("message.user_took_place", user, move.place);
            return;
        }
        // Only the response to the own request brings cards: the own hand and those of team mates,
        // whose boxes must already be in the model.
        modelUtil.refill(model.playerCards(move.place), move.cards);
        foreach (ClientCardBox hand in move.teamMatesCards)
        {
            modelUtil.refill(model.cardBox(hand.name)!, hand.cards);
        }
    }

    private void standUp(StandUpMove move)
    {
        processDefault(move);
        // he may have shown it to himself already, and been dealt cards since
        if (move.asResponse)
        {
            foreach (ClientCardBox hand in model.allBoxes().Where(box => box.name.StartsWith(CardBox.PLAYER_CARDS)))
            {
                hide(hand);
            }
        }
        // Comes after the hiding of the hands, which must happen even if the seat is already
        // empty.
        if (model.userSeatOnPlace(move.place) is not { } user)
        {
            return;
        }
        user.seatOnPlace = -1;
        if (user.id == model.ownUserId)
        {
            model.lostSeat = move.place;
        }
        if (!move.asResponse)
        {
            tellOfSeat("message.user_left_place", user, move.place);
        }
        // At a server's table with a code, the computer player of that seat takes over the name:
        // "Guest" becomes "Guest BOT". A seat beyond the list has none to rename.
        if (model is { serverId: > 0, code: > 0 } && model.computerPlayers.ElementAtOrDefault(move.place) is { } computer)
        {
            computer.name = user.name + COMPUTER_MARK;
        }
    }

    private void startGame(StartGameMove move)
    {
        clearBoxes(move);
        // Clearing has gathered the old cards in the stock; a list in the message replaces them,
        // an empty one leaves them there. The copy keeps later draws out of the message.
        if (move.dealCards.Count > 0)
        {
            model.dealCards().cards = [.. move.dealCards];
        }
    }

    private void finishGame(FinishGameMove move)
    {
        clearBoxes(move);
        foreach (ClientUser rated in move.users)
        {
            if (model.user(rated.id) is { } user)
            {
                user.rating = rated.rating;
            }
        }
    }

    /// <summary>
    /// Start, finish, stop and a new number of players all pass through here. Every box but the
    /// stock is emptied into it, and extra cards found in those boxes are dropped. A stock of 20
    /// and two hands of 6 without extras make 32.
    /// </summary>
    private void clearBoxes(ClearBoxesMove move)
    {
        processDefault(move);
        // The card of a pending move is swept up with the others, so a late refusal must find
        // nothing to put back.
        model.speculatedMoves.clear();
        ClientCardBox stock = model.dealCards();
        // The stock is left out, or it would be added to itself and then emptied.
        foreach (ClientCardBox box in model.allBoxes().Where(box => box != stock))
        {
            stock.addAll(box.cards.Where(card => !modelUtil.isExtraCard(card)));
            box.clear();
        }
        if (move.anonimizeDealCards)
        {
            hide(stock);
        }
    }

    private void dealCards(DealCardsMove move)
    {
        processDefault(move);
        // The number of seats comes from the status, so one must have arrived with this move or
        // before it.
        for (int seat = 0; seat < model.status!.numPlayers; seat++)
        {
            draw(seat, move.playerCards(seat));
        }
    }

    /// <summary>From the stock into the hand of a seat.</summary>
    protected void draw(int seat, List<string> cards)
    {
        foreach (string card in cards)
        {
            modelUtil.insert(model.playerCards(seat), card);
            // A hidden stock holds only blanks, so the dealt card may not be found there by its
            // name.
            model.dealCards().removeOrFirst(card);
        }
    }

    private void changeNumPlayers(ChangeNumPlayersMove move)
    {
        clearBoxes(move);
        // Seats count from 0: with 3 players, 0 to 2 remain and whoever sat on 3 stands.
        foreach (ClientUser user in model.users.Values.Where(user => user.seatOnPlace >= move.numPlayers))
        {
            user.seatOnPlace = -1;
        }
    }

    private void kickUser(KickUserMove move)
    {
        processDefault(move);
        // The own user stays in the model even when he is the one kicked.
        if (move.userId != model.ownUserId)
        {
            model.removeUser(move.userId);
        }
    }

    private void leave(LeaveMove move)
    {
        processDefault(move);
        if (!move.asResponse && move.userId != model.ownUserId)
        {
            model.removeUser(move.userId);
        }
        // Applies even when nobody was removed above; an unknown id appoints nobody.
        if (model.user(move.newOperatorId) is { } successor)
        {
            successor.isOperator = true;
        }
    }

    private void modifyGame(ModifyGameMove move)
    {
        processDefault(move);
        // Read after the status was taken over, so a new target is compared with the result that
        // came along, if any. With 100 there and 150 in the move, the change is flagged and
        // stored; 0 changes nothing.
        CardModelResult? result = model.status?.result;
        if (move.pointsToWin > 0 && result != null && move.pointsToWin != result.pointsToWin)
        {
            move.pointsToWinChanged = true;
            result.pointsToWin = move.pointsToWin;
        }
        if (move.settings != null)
        {
            // The model must keep the old settings until both comparisons are done:
            // settingsChanged finds the old ones there and gets the new ones as its argument.
            move.spyingChanged = move.settings.spyingEnabled != model.settings.spyingEnabled;
            settingsChanged(move, move.settings);
            model.settings = move.settings;
        }
    }

    /// <summary>A game notes what else is new in its settings.</summary>
    protected virtual void settingsChanged(ModifyGameMove move, CardSettings news) { }

    private void userInfo(UserInfoServerMsg msg)
    {
        // Copies field by field, so that the seat and the operator's role of the known user
        // remain.
        if (model.user(msg.user.id) is { } user)
        {
            (user.uuid, user.imageId, user.frame) = (msg.user.uuid, msg.user.imageId, msg.user.frame);
            (user.animal, user.name, user.rating) = (msg.user.animal, msg.user.name, msg.user.rating);
        }
    }

    /// <summary>At a duel everybody sits down at once, where the server wants him.</summary>
    private void tellOfSeat(string key, ClientUser user, int place)
    {
        if (model is { active: true, isDuel: false })
        {
            // Places count from 0 in the model, from 1 for the player.
            inQueue.post(new UiMessage(Loc.t(key, user.name, place + 1)));
        }
    }

    /// <summary>
    /// Keeps the number of cards and forgets which they were: a hand of 6 becomes 6 blanks.
    /// </summary>
    private static void hide(ClientCardBox box) => box.cards = [.. Enumerable.Repeat(Card.BLANK, box.size())];
}
