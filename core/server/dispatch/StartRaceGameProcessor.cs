namespace core;

/// <summary>Makes the table of a race level and brings its player there: he joins, sits down and the game starts.</summary>
public class StartRaceGameProcessor(GamePool pool)
{
    public void process(ServerMsg serverMsg, int commId)
    {
        var msg = (StartRaceGameSrvMsg)serverMsg;
        if (msg.level is not { } level || pool.createGame(
            level.gameType, TableNames.RACE, level.numPlayers, ServerGameLifecycleParams.ON_REQUEST, level.additionalInfo) is not { } table)
        {
            return;
        }
        table.model.game.raceLevelConfig = level;
        table.model.computerSkill = level.computerSkill;
        List<ComputerPlayer> players = table.model.users.computerPlayers;
        for (int seat = 0; seat < Math.Min(players.Count, level.opponents.Count); seat++)
        {
            players[seat] = ComputerPlayer.computerPlayerByAvatar(level.opponents[seat]) ?? players[seat];
        }
        int gameId = table.model.id;
        // the first user and the operator bring the settings, so both moves carry those of the level
        table.processMove(new JoinMove { gameId = gameId, raceId = msg.raceId, raceLevelNum = level.orderNum, settings = level.settings }, commId);
        table.processMove(new SeatOnPlaceMove { gameId = gameId, settings = level.settings }, commId);
        table.processMove(new StartGameMove(gameId), commId);
    }
}
