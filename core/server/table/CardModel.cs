namespace core;

/// <summary>The whole data of one table: seats, boxes, game type, status and settings.</summary>
public class CardModel(
    CardModelConfig modelConfig, CardStatus status, CardSettings settings, Players players, CardsOnTable cardsOnTable)
{
    public Players players { get; } = players;
    public CardsOnTable cardsOnTable { get; } = cardsOnTable;
    public CardModelConfig modelConfig { get; } = modelConfig;
    public CardStatus status { get; } = status;
    public CardSettings settings { get; } = settings;

    public void clearAllBoxes()
    {
        cardsOnTable.clearAllBoxes();
        players.clearCardsInHand();
    }

    public int freePlaces() => players.freePlaces();

    public void moveAllCardsToDealBox()
    {
        List<Card> gathered = [.. cardsOnTable.allCards(), .. players.allCards()];
        clearAllBoxes();
        dealCards().addAll(gathered);
    }

    public virtual void resetPoints() => status.result.resetPoints();

    /// <summary>Whether a table that is there can change to so many; one may be made with any number its config allows.</summary>
    public virtual bool isNumPlayersValid(int numPlayers) => modelConfig.isNumberOfPlayersValid(numPlayers);
    public bool isGameActiveAndPlaying() => status.isGameActiveAndPlaying();

    public void changeNumberOfPlayers(int numPlayers)
    {
        status.changeNumPlayers(numPlayers);
        players.changeNumPlayers(numPlayers);
        resetPoints();
    }

    public CardBox playerCards(int pos) => players.player(pos).cardsInHand();
    public CardBox dealCards() => cardsOnTable.dealCards;
    public CardBox bottomCards() => cardsOnTable.bottomCards;
    public CardSet cardSet() => cardsOnTable.cardSet;
    public List<CardBox> allCardBoxes() => [.. cardsOnTable.allCardBoxes(), .. players.allCardBoxes()];
    public string gameType() => modelConfig.gameType();
    public virtual bool sameTeam(int p1, int p2) => p1 == p2;

    /// <summary>Whether partners play with open cards.</summary>
    public virtual bool canSeeTeammateCards() => true;

    /// <summary>Whether a table that was stored can go on: every card lies somewhere.</summary>
    public virtual bool isPlayable() =>
        status.isPlayable() && !cardSet().cards().Except(allCardBoxes().SelectMany(box => box.cards())).Any();

    /// <summary>A game with more to store than its cards makes a record of its own here, and fills it in <see cref="export"/>.</summary>
    protected virtual CardModelState createModelState() => new();

    /// <summary>A record of the table for the store. It shows every card and shares status and shields with the table.</summary>
    public virtual CardModelState export()
    {
        CardModelState state = createModelState();
        (state.gameType, state.status) = (gameType(), status);
        state.bottomCards = CardModelUtil.convertCardBoxToClientCardBox(bottomCards(), anonymized: false);
        state.dealCards = CardModelUtil.convertCardBoxToClientCardBox(dealCards(), anonymized: false);
        state.takenCards.AddRange(
            cardsOnTable.takenCardBoxes.Select(pile => CardModelUtil.convertCardBoxToClientCardBox(pile, anonymized: false)));
        for (int seat = 0; seat < status.numPlayers; seat++)
        {
            state.playerCards.Add(CardModelUtil.convertCardBoxToClientCardBox(playerCards(seat), anonymized: false));
            state.playerShields.Add(players.player(seat).shield);
        }
        return state;
    }

    /// <summary>Puts the table back as it was; every seat belongs to a computer until somebody sits down.</summary>
    public virtual void import(CardModelState state)
    {
        if (state.playerCards.Count < state.status.numPlayers || state.playerShields.Count < state.status.numPlayers)
        {
            throw new FormatException("a stored table lacks the cards of a seat");
        }
        status.import(state.status);
        players.changeNumPlayers(status.numPlayers);
        clearAllBoxes();
        dealCards().addAll(stringsToCards(state.dealCards.cards, cardSet()));
        bottomCards().addAll(stringsToCards(state.bottomCards.cards, cardSet()));
        foreach ((CardBox pile, ClientCardBox stored) in cardsOnTable.takenCardBoxes.Zip(state.takenCards))
        {
            pile.addAll(stringsToCards(stored.cards, cardSet()));
        }
        for (int seat = 0; seat < status.numPlayers; seat++)
        {
            var player = new Player(new CardBox(state.playerCards[seat].name), true);
            player.cardsInHand().addAll(stringsToCards(state.playerCards[seat].cards, cardSet()));
            player.shield.import(state.playerShields[seat]);
            players.setPlayer(seat, player);
        }
    }

    public virtual Card? deserializeCard(string card, CardSet cardSet) => cardSet.deserializeCard(card);

    public List<Card> stringsToCards(IEnumerable<string> cardStrings, CardSet cardSet) => [.. cardStrings.Select(text =>
        deserializeCard(text, cardSet) ?? throw new FormatException($"'{text}' is no card of {gameType()}"))];
}
