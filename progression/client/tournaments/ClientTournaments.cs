/*
 * Sorts the mission messages of remote servers and passes them on. The public process takes or
 * refuses a message and leaves the work to the main thread, where the pool and the rewards belong.
 * A list refills the pool and the menu and asks the same server for the player's results; a
 * result, leaders or a ranking then count only for a tournament the pool knows.
 */
using core;

namespace client;

/// <summary>Hears of tournaments from the remote server.</summary>
public class ClientTournaments(
    ClientTournamentPool pool, TournamentCalculators calculators, TournamentRewards tournamentRewards, ClientSender sender,
    TournamentsMenu tournamentsMenu, RankingMenu rankingMenu, TournamentStatusInGameMenu tournamentStatusInGameMenu,
    MainThreadExecutor mainThreadExecutor) : ClientMessageProcessor
{
    private static readonly Logger logger = new("ClientTournaments");

    public bool process(Message message, int commId)
    {
        // the local server's are about missions
        if (commId <= 0 || message is not MissionMsg mission)
        {
            return false;
        }
        mainThreadExecutor.executeFixedTick(() => process(mission, commId));
        return true;
    }

    private void process(MissionMsg message, int commId)
    {
        if (message is FindTournamentsMsg list)
        {
            // Tournaments of an unknown type stop here, so that calculators.of finds a calculator
            // for those in the pool.
            pool.addMissions(list.tournaments.Where(calculators.isKnown));
            List<TournamentState> tournaments = pool.findAllTournament();
            tournamentsMenu.loadItems(tournaments);
            sender.sendMessage(new RequestMissionResultsMsg { missions = [.. tournaments.Select(tournament => tournament.tournamentId)] }, commId);
            return;
        }
        if (pool.findTournament(message.missionId) is not { } tournament)
        {
            logger.w($"Tournament not found {message.missionId}");
            return;
        }
        switch (message)
        {
            case TournamentResultUpdateMsg result:
                processResult(result, tournament);
                break;
            case TournamentLeadersMsg leaders:
                tournamentsMenu.processLeaders(leaders);
                break;
            case TournamentRankingMsg ranking:
                rankingMenu.loadItems(ranking);
                break;
            default:
                logger.w($"Unprocessed type {message.type}");
                break;
        }
    }

    private void processResult(TournamentResultUpdateMsg result, TournamentState tournament)
    {
        // expiresIn stays as it was listed, so coins become a prize only if the tournament was
        // over by then. The prize is stored before the menus hear of the result, because a card
        // looks up its coins when it refreshes.
        if (tournament.expiresIn <= 0 && result.rewardCoins > 0)
        {
            tournamentRewards.newReward(tournament.tournamentId, result.rewardCoins);
        }
        var status = new TournamentStatus(tournament.tournamentId, result.tournamentPosition.totalPoints, result.tournamentPosition.position);
        // The menu in the game reads the status from the pool, so it has to be there before
        // update.
        pool.addTournamentStatus(status);
        tournamentsMenu.processTournamentData(status);
        tournamentStatusInGameMenu.update();
    }
}
