namespace core;

/// <summary>The seats of a table, made once for the game's largest table; only the first ones are in play.</summary>
public class Players
{
    private static readonly Logger logger = new("Players");

    private readonly Player[] players;

    public Players(int maxNumPlayers, int numPlayers)
    {
        players = [.. Enumerable.Range(0, maxNumPlayers).Select(seat => new Player(new CardBox(CardBox.PLAYER_CARDS + seat), true))];
        this.numPlayers = numPlayers;
    }

    public int maxNumPlayers => players.Length;
    public int numPlayers { get; private set; }

    /// <summary>Seats that leave or enter the game keep what they have.</summary>
    public void changeNumPlayers(int numPlayers) => this.numPlayers = numPlayers;

    public Player player(int pos) => players[pos];

    public void setPlayer(int pos, Player player)
    {
        if (checkOutOfBounds(pos))
        {
            players[pos] = player;
        }
    }

    public bool checkOutOfBounds(int pos)
    {
        if (pos >= 0 && pos < numPlayers)
        {
            return true;
        }
        logger.e($"Asking for player on position '{pos}' but players have '{numPlayers}' players");
        return false;
    }

    public bool isComputer(int pos) => players[pos].isComputer();

    public void setIsComputer(int pos, bool isComputer)
    {
        players[pos].setIsComputer(isComputer);
        if (isComputer)
        {
            players[pos].shield.reset();
        }
    }

    public void clearCardsInHand()
    {
        foreach (Player player in players)
        {
            player.clearCardsInHand();
        }
    }

    public List<Card> allCards() => [.. players.SelectMany(player => player.cardsInHand().cards())];

    public List<CardBox> allCardBoxes() => [.. players.Select(player => player.cardsInHand())];

    /// <summary>Seats in play that a person could take.</summary>
    public int freePlaces() => players.Take(numPlayers).Count(player => player.isComputer());
}
