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

    public void resetPoints() => status.result.resetPoints();
    public bool isNumPlayersValid(int numPlayers) => modelConfig.isNumberOfPlayersValid(numPlayers);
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

    /// <summary>A record of the table for the store. It shows every card and shares status and shields with the table.</summary>
    public virtual CardModelState export()
    {
        var state = new CardModelState
        {
            gameType = gameType(), status = status,
            bottomCards = CardModelUtil.convertCardBoxToClientCardBox(bottomCards(), anonymized: false),
            dealCards = CardModelUtil.convertCardBoxToClientCardBox(dealCards(), anonymized: false),
        };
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
