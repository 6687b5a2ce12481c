namespace core;

/// <summary>Handles one type of move at one table, always under the table's lock.</summary>
public abstract class MoveProcessor(CardServerGame table)
{
    public const float COMPUTER_DEFAULT_RATING = 1500;
    private const int COMPUTER_ID = -1;

    protected CardServerGame table { get; } = table;
    protected CardServerGameModel model { get; } = table.model;
    protected GameSender gameSender { get; } = table.gameSender;

    public abstract void process(Move move, int senderId);

    /// <summary>A success tells the move to everybody; anything else is told to the sender alone.</summary>
    protected void sendAnswerBack(Move move, ResultMessage msg, int senderId)
    {
        if (msg.isSuccess)
        {
            sendAnswerBack(move, senderId, true);
            return;
        }
        (msg.gameId, msg.forMessage) = (move.gameId, move.uuid);
        gameSender.sendMessageToUser(msg, senderId);
    }

    protected void sendAnswerBack(Move move, int code, int senderId) =>
        sendAnswerBack(move, new ResultMessage(code, move.uuid), senderId);

    protected void sendAnswerBack(Move move, int senderId, bool includeSender)
    {
        move.gameId = model.id;
        if (includeSender)
        {
            gameSender.sendMessageToAllUsers(move);
        }
        else
        {
            gameSender.sendMessageToAllUsersExceptSender(move, senderId);
        }
    }

    protected List<GameUser> findPlayersGameUsers() => model.users.findAllUsers().FindAll(user => user.seatOnPlace >= 0);

    protected GameUser? findUser(int senderId) => model.users.findUser(senderId);

    /// <summary>Nobody sits on a negative place, though a watcher's own is -1.</summary>
    protected bool isSenderSeatingOnThePlace(int senderId, int place) =>
        place >= 0 && findUser(senderId)?.seatOnPlace == place;

    /// <summary>Takes a user off the table; his seat goes back to a computer first.</summary>
    protected void removeUser(GameUser user)
    {
        if (user.seatOnPlace >= 0)
        {
            table.processMove(new StandUpMove(user.seatOnPlace) { gameId = model.id }, user.id());
        }
        model.users.removeUser(user.id());
        user.isOperator = false;
        user.user.leftGame(model.id);
    }

    /// <summary>Remembers who made a move from the seat, for the ratings.</summary>
    protected void userPlayedMove(int senderId, int place)
    {
        if (senderId == CardServerGameModel.GAME_SENDER_ID)
        {
            model.movesPlayed.userPlayedMove(COMPUTER_ID, place, COMPUTER_DEFAULT_RATING);
        }
        else if (findUser(senderId) is { } user)
        {
            model.movesPlayed.userPlayedMove(senderId, place, user.user.rating);
        }
    }

    /// <summary>Notes an accepted move before it is sent: the new status, the time to show it, and who made it.</summary>
    protected void bookMove(PlayerMove move, int senderId, bool isMoveCounted = true)
    {
        move.status = model.status();
        model.movesPlayed.movePlayed(move.clientDuration());
        if (isMoveCounted)
        {
            userPlayedMove(senderId, move.place);
        }
    }

    /// <summary>Only who sits on the seat, or the table itself, may move from it; anybody else is refused here.</summary>
    protected bool checkSenderOfTheMove(PlayerMove move, int senderId)
    {
        if (senderId == CardServerGameModel.GAME_SENDER_ID || isSenderSeatingOnThePlace(senderId, move.place))
        {
            return true;
        }
        sendAnswerBack(move, ResultCode.ERROR, senderId);
        return false;
    }

    /// <summary>Shows a move to the mission of this table, if there is one, and tells the player how far it is.</summary>
    protected MissionProcessingResult processMission(Move move)
    {
        lock (LocalMission.LOCKER)
        {
            MissionProcessingResult result = countForMission(move);
            sendMissionUpdate();
            return result;
        }
    }

    /// <summary>The same, but the player is not told yet.</summary>
    protected MissionProcessingResult countForMission(Move move)
    {
        lock (LocalMission.LOCKER)
        {
            return model.mission?.processMove(model, move) ?? new MissionProcessingResult();
        }
    }

    /// <summary>Tells the player how far the mission of this table is.</summary>
    protected void sendMissionUpdate()
    {
        if (model.mission is { } mission && model.users.findAllCommIds() is [int player, ..])
        {
            lock (LocalMission.LOCKER)
            {
                gameSender.sendMessageToUser(new LocalMissionUpdateMsg(mission, model.missionSecondTry), player);
            }
        }
    }

    /// <summary>The card texts of a hand as others may see them.</summary>
    protected List<string> hidden(CardBox hand) =>
        [.. hand.cards().Select(card => model.anonimized() ? Card.BLANK : card.hash)];

    /// <summary>A seat whose cards the person on another seat may see.</summary>
    protected bool isOpenTeamMate(int seat, int other) =>
        seat != other && model.game.model.canSeeTeammateCards() && model.game.model.sameTeam(seat, other);
}

/// <inheritdoc/>
public abstract class MoveProcessor<M>(CardServerGame table) : MoveProcessor(table) where M : Move
{
    public sealed override void process(Move move, int senderId) => process((M)move, senderId);

    protected abstract void process(M move, int senderId);
}
