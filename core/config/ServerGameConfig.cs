namespace core;

/// <summary>The pace of the local server's tables, in milliseconds unless said otherwise.</summary>
public class ServerGameConfig
{
    public long waitForKick { get; set; }
    public long waitTransferFirstFourCards { get; set; }
    public long waitForFinish { get; set; }
    public long waitForNotStartedGame { get; set; }
    public long waitForEmptyGame { get; set; }
    public long waitFixedGameRestart { get; set; }
    public long waitFinishedGameRestart { get; set; }

    /// <summary>Free seats that the open tables of one game must offer together.</summary>
    public int fixedGamesMinFreePlaces { get; set; }

    /// <summary>Open tables of one game that must have a free seat.</summary>
    public int fixedGamesMinFreeGames { get; set; }

    /// <summary>The most open tables of one game.</summary>
    public int fixedGamesMaxGames { get; set; }

    /// <summary>Chances in 10,000 a second and seat that a computer gives a present; negative means not set.</summary>
    public int giftsFrequency { get; set; } = -1;

    public void update(ServerGameConfig? serverGameConfig)
    {
        if (serverGameConfig?.giftsFrequency >= 0)
        {
            giftsFrequency = serverGameConfig.giftsFrequency;
        }
    }
}
