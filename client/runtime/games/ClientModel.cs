using core;

namespace client;

/// <summary>The client's picture of one table, with the cards as the player may see them.</summary>
public class ClientModel(int serverId, int gameId, string gameType)
{
    // replaced, never changed: the main thread reads them while the client worker applies what the server tells
    private volatile OrderedDictionary<string, ClientCardBox> cardBoxes = [];
    private volatile OrderedDictionary<int, ClientUser> people = [];

    public int serverId { get; } = serverId;
    public int gameId { get; } = gameId;
    public string gameType { get; } = gameType;

    /// <summary>-1 before the server let the player join.</summary>
    public int ownUserId { get; set; } = -1;

    public int code { get; set; } = -1;
    public string? name { get; set; }

    /// <summary>Known since the server let the player join.</summary>
    public Purpose purpose { get; set; } = serverId == 0 ? Purpose.QUICK_GAME : Purpose.MULTIPLAYER;

    /// <summary>The mission or tournament that the table plays; -1 for none.</summary>
    public int missionId { get; set; } = -1;

    /// <summary>Of a local mission its first objective's type, of a tournament its own; -1 for none.</summary>
    public int missionType { get; set; } = -1;

    /// <summary>-1 for none.</summary>
    public int duelId { get; set; } = -1;

    public string questId { get; set; } = "";

    /// <summary>The race whose level is played here, and the level's place in it.</summary>
    public string raceId { get; set; } = "";

    /// <inheritdoc cref="raceId"/>
    public int raceLevelNum { get; set; } = -1;

    public virtual CardStatus? status { get; set; }
    public CardSettings settings { get; set; } = new();
    public IReadOnlyDictionary<int, ClientUser> users => people;
    public IReadOnlyList<ComputerPlayer> computerPlayers { get; set; } = [];
    public SpeculatedMoves speculatedMoves { get; } = new();

    /// <summary>The table in focus.</summary>
    public bool active { get; set; }

    public bool userHasLeft { get; set; }

    public bool isIntro => name?.StartsWith("__intro__") == true;
    public bool isMission => purpose.isMission;
    public bool isRace => purpose == Purpose.RACE;

    /// <summary>A mission or a level of a race, with its own rules and result. Its table ends with its player.</summary>
    public bool isChallenge => isMission || isRace;

    public bool isOffline => serverId == 0;

    /// <summary>A table of the remote server that counts for a tournament.</summary>
    public bool isTournament => purpose == Purpose.TOURNAMENT;

    /// <summary>A table of the remote server at which the players have paid for a prize.</summary>
    public bool isDuel => purpose == Purpose.DUEL;

    /// <summary>The own seat at which a computer plays now; -1 for none.</summary>
    public int lostSeat { get; set; } = -1;

    /// <summary>A level of a quest.</summary>
    public bool isQuest => purpose == Purpose.QUEST;

    /// <summary>The player sits here, among other people.</summary>
    public bool isPlayedOnline => !isOffline && !userHasLeft && ownSeatOnPlace() >= 0;

    public void addUser(ClientUser user) => people = new(people) { [user.id] = user };

    public void removeUser(int userId)
    {
        var others = new OrderedDictionary<int, ClientUser>(people);
        others.Remove(userId);
        people = others;
    }

    public ClientUser? user(int userId) => people.TryGetValue(userId, out ClientUser? found) ? found : null;
    public ClientUser? ownUser() => user(ownUserId);
    public int ownSeatOnPlace() => ownUser()?.seatOnPlace ?? -1;
    public ClientUser? userSeatOnPlace(int place) => people.Values.FirstOrDefault(user => user.seatOnPlace == place);
    public int operatorId() => people.Values.FirstOrDefault(user => user.isOperator)?.id ?? -1;

    /// <summary>Who is shown at a seat: the person on it, else its computer player.</summary>
    public PlayerInfo? playerInfo(int place) => (PlayerInfo?)userSeatOnPlace(place) ?? computerPlayers.ElementAtOrDefault(place);

    public ClientCardBox? cardBox(string boxName) => cardBoxes.TryGetValue(boxName, out ClientCardBox? box) ? box : null;
    public ClientCardBox playerCards(int seat) => cardBoxes[CardBox.PLAYER_CARDS + seat];
    public ClientCardBox dealCards() => cardBoxes[CardBox.DEAL_CARDS];
    public ClientCardBox bottomCards() => cardBoxes[CardBox.BOTTOM_CARDS];
    public void addCardBox(ClientCardBox box) => cardBoxes = new(cardBoxes) { [box.name] = box };
    public List<ClientCardBox> allBoxes() => [.. cardBoxes.Values];
    public int numCards() => cardBoxes.Values.Sum(box => box.size());

    /// <summary>Seconds for a move.</summary>
    public virtual int moveTimeout() => settings.moveTimeout;

    /// <summary>Who lets the time run out loses his seat: only among strangers.</summary>
    public virtual bool isTimeoutActive() => serverId > 0 && code <= 0;
}
