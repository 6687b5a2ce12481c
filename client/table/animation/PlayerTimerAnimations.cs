namespace client;

/// <summary>Counts the seconds of the turns at tables with a time limit, for the ring round the seat and the menu above it. Main thread.</summary>
public class PlayerTimerAnimations(
    InGameMenu inGameMenu, AudioManager audioManager, OnlineConnectionManager onlineConnectionManager, core.Timer timer) : UpdateListener
{
    private const int BEEPS = 5;

    /// <summary>Two semitones higher.</summary>
    private const float LAST_BEEP_SPEED = 1.122f;

    private readonly Dictionary<ClientGameId, PlayerTimerAnimation> turns = [];

    private class PlayerTimerAnimation(GuiModel table, int seat, long startedAt)
    {
        public GuiModel table { get; } = table;
        public int seat { get; } = seat;
        public long startedAt { get; set; } = startedAt;
        public int shown { get; set; }
    }

    /// <summary>One seat of a table is on turn at a time.</summary>
    public void startTimerAnimation(GuiModel table, int seat) => turns[idOf(table)] = new PlayerTimerAnimation(table, seat, timer.steadyMillis());

    public void removeTimerAnimation(GuiModel table) => turns.Remove(idOf(table));

    public void update()
    {
        foreach (PlayerTimerAnimation turn in turns.Values)
        {
            if (!turn.table.clientModel.isOffline && onlineConnectionManager.status != OnlineConnectionStatus.CONNECTED)
            {
                // nobody is hurried while he can't be heard
                turn.startedAt = timer.steadyMillis() - turn.shown * 1000;
            }
            int seconds = (int)((timer.steadyMillis() - turn.startedAt) / 1000);
            int timeout = turn.table.clientModel.moveTimeout();
            if (seconds > turn.shown && seconds <= timeout)
            {
                turn.shown = seconds;
                turn.table.playerInfos[turn.seat].setTimerValue(seconds);
                inGameMenu.setTimerValue(turn.table.clientModel.gameId, turn.seat, seconds);
                if (turn.table.isOwnSeat(turn.seat) && timeout - seconds < BEEPS)
                {
                    audioManager.playSound(turn.table.playerCards(turn.seat), "timer_beep", speed: seconds == timeout ? LAST_BEEP_SPEED : 1);
                }
            }
        }
    }

    private static ClientGameId idOf(GuiModel table) => new(table.clientModel.serverId, table.clientModel.gameId);
}
