namespace core;

/// <summary>One seat: its hand, who plays it, and the shield of the person on it.</summary>
public class Player(CardBox hand, bool isComputer)
{
    private bool playedByComputer = isComputer;

    public Shield shield { get; set; } = new();

    public CardBox cardsInHand() => hand;
    public bool isComputer() => playedByComputer;
    public void setIsComputer(bool isComputer) => playedByComputer = isComputer;
    public void clearCardsInHand() => hand.clear();
}
