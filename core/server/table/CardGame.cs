namespace core;

/// <summary>The rules of one table. Each operation answers with a <see cref="ResultMessage"/> for the move that asked.</summary>
public abstract class CardGame(CardModel model)
{
    public CardModel model { get; } = model;

    /// <summary>The level of a race that is played here, with its cards.</summary>
    public RaceLevelInitialState? raceLevelConfig { get; set; }

    /// <summary>The cards of a mission's games, one after the other, where they are given.</summary>
    public List<MissionInitialState> missionInitialStates { get; set; } = [];

    /// <summary>The index of the mission's running game; every start adds one.</summary>
    public int missionRound { get; set; } = -1;

    public ResultMessage startGame(StartGameMove move)
    {
        if (model.isGameActiveAndPlaying())
        {
            return new ResultMessage(ResultCode.GAME_ALREADY_STARTED, move.uuid);
        }
        if (missionInitialStates.Count > 0)
        {
            missionRound++;
        }
        return new ResultMessage(begin() ? ResultCode.GAME_STARTED : ResultCode.ERROR, move.uuid);
    }

    /// <summary>Prepares the cards, and says whose turn it is and what is awaited; false when this can't be played.</summary>
    protected abstract bool begin();

    /// <summary>So many to each seat as the game type says.</summary>
    public virtual ResultMessage dealCards()
    {
        if (!checkStatus(CardStatus.WAIT_DEALING))
        {
            return new ResultMessage(ResultCode.ERROR);
        }
        for (int seat = 0; seat < model.status.numPlayers; seat++)
        {
            for (int dealt = 0; dealt < model.modelConfig.dealCardsPerUser(); dealt++)
            {
                CardModelUtil.moveCardToTheBox(model.dealCards(), model.playerCards(seat), model.dealCards().cards()[^1]);
            }
        }
        model.status.gameStatus = CardStatus.WAIT_FOR_MOVE;
        return new ResultMessage(ResultCode.SUCCESS);
    }

    /// <summary>Ends the running game, with or without counting its points.</summary>
    public ResultMessage endGame(bool updateResult)
    {
        if (!model.isGameActiveAndPlaying())
        {
            return new ResultMessage(ResultCode.GAME_NOT_STARTED);
        }
        finish(updateResult);
        model.moveAllCardsToDealBox();
        model.status.gameStatus = CardStatus.FINISHED;
        return new ResultMessage(ResultCode.SUCCESS);
    }

    /// <summary>The cards still lie where the game ended.</summary>
    protected virtual void finish(bool updateResult) { }

    /// <summary>What else somebody who has just come must know, if anything.</summary>
    public virtual Move? userJoined() => null;

    /// <summary>For the ratings; there may be several winners, or none.</summary>
    public virtual bool isLastGameWinner(int player) =>
        model.status.result.findLastGameTeamWinner() == model.status.result.findTeam(player);

    public bool isPlaceValid(int place) => place >= 0 && place < model.status.numPlayers;

    protected void shuffleAllCards()
    {
        model.clearAllBoxes();
        model.cardSet().putCardsToCardBox(model.dealCards());
        CardModelUtil.randomizeCards(model.dealCards().cards());
    }

    /// <summary>What every move of a player must fulfil; SUCCESS, or why it is refused.</summary>
    protected int checkInitialValidMove(PlayerMove move, params ReadOnlySpan<int> allowedStatuses)
    {
        if (move.place < 0 || move.place >= model.players.maxNumPlayers)
        {
            return ResultCode.ERROR_FRAUD;
        }
        if (!allowedStatuses.Contains(model.status.gameStatus))
        {
            return ResultCode.ERROR;
        }
        return move.place == model.status.playerOnTurn ? ResultCode.SUCCESS : ResultCode.NOT_YOUR_TURN;
    }

    public bool hasPredefinedCards() => raceLevelConfig != null || missionInitialStates.Count > 0;
    public bool hasPredefinedCardsForCurrentRound() => predefinedCardBoxes != null;
    public bool hasPredefinedCardBox(int pos) => pos < predefinedCardBoxes?.Count;

    /// <summary>What a box at this place means is the game's own.</summary>
    public ClientCardBox predefinedCardBox(int pos) => predefinedCardBoxes![pos];

    private List<ClientCardBox>? predefinedCardBoxes =>
        raceLevelConfig?.cardBoxes ?? missionInitialStates.ElementAtOrDefault(missionRound)?.cardBoxes;

    public ResultMessage changeNumPlayers(ChangeNumPlayersMove move)
    {
        int wanted = move.numPlayers;
        if (wanted == model.status.numPlayers)
        {
            return new ResultMessage(ResultCode.ALREADY_HAS_NUM_PLAYERS, move.uuid);
        }
        bool possible = model.isNumPlayersValid(wanted)
            && (!model.isGameActiveAndPlaying() || stopGame().code == ResultCode.SUCCESS);
        if (possible)
        {
            model.changeNumberOfPlayers(wanted);
        }
        return new ResultMessage(possible ? ResultCode.SUCCESS : ResultCode.ERROR, move.uuid);
    }

    public ResultMessage seatOnPlace(SeatOnPlaceMove move)
    {
        if (!isPlaceValid(move.place))
        {
            return new ResultMessage(ResultCode.ERROR_FRAUD, move.uuid);
        }
        if (!model.players.isComputer(move.place))
        {
            return new ResultMessage(ResultCode.PLACE_ALREADY_TAKEN, move.uuid);
        }
        model.players.setIsComputer(move.place, false);
        model.players.player(move.place).shield.import(move.shield);
        return new ResultMessage(ResultCode.SUCCESS, move.uuid);
    }

    public ResultMessage standUp(StandUpMove move)
    {
        if (!isPlaceValid(move.place))
        {
            return new ResultMessage(ResultCode.ERROR_FRAUD, move.uuid);
        }
        if (model.players.isComputer(move.place))
        {
            return new ResultMessage(ResultCode.ERROR, move.uuid);
        }
        model.players.setIsComputer(move.place, true);
        return new ResultMessage(ResultCode.SUCCESS, move.uuid);
    }

    public ResultMessage spy(SpyMove move)
    {
        int allowed = model.settings.spyingEnabled ? ResultCode.SUCCESS : ResultCode.SPYING_DISABLED;
        return new ResultMessage(isPlaceValid(move.place) ? allowed : ResultCode.ERROR_FRAUD, move.uuid);
    }

    /// <summary>Whether the seat's shield stops a spy, which may use it up.</summary>
    public virtual bool tryUseShield(int place) => false;

    public ResultMessage resetScore(ResetScoreMove move)
    {
        model.resetPoints();
        return new ResultMessage(ResultCode.SCORE_RESETED, move.uuid);
    }

    public ResultMessage finishGame() => endGame(true);
    public ResultMessage stopGame() => endGame(false);
    public bool checkStatus(int gameStatus) => model.status.gameStatus == gameStatus;
}
