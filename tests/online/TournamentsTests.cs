/*
 * Walks through the tournament screens against a sample server, from the list to a seat, the
 * ranking, the prize and a friend's table. The tests press buttons by object name, then wait until
 * the scene shows the outcome, because answers arrive some time after the press. The cards and
 * text helpers read the lists and labels. The constructor marks a tournament as active before a
 * test opens its first menu.
 */
using client;
using core;
using engine;
using Xunit;
using static tests.OfflinePlayer;

namespace tests;

[Collection("online")]
public sealed class TournamentsTests : OnlineTests
{
    private const int FIRST_USER = 0;

    public TournamentsTests() => player.get<ActiveGame>().activeTournament = true;

    [Fact]
    public void aTournamentIsJoinedPlayedAndRanked()
    {
        player.open("tournaments");
        player.waitFor(() => cards("active_tournaments").Count == 3);
        press("tournaments_menu", "duration_type_button");
        // The duration button narrows the three cards to one. Waiting for that makes sure that
        // index 0 below is the filtered card and not one of the former three.
        player.waitFor(() => cards("active_tournaments").Count == 1);
        // twice, as impatient people do
        press(cards("active_tournaments")[0], "button_play");
        press(cards("active_tournaments")[0], "button_play");
        // Both presses together must lead to one seat, at place 0.
        player.waitFor(() => player.table is { isTournament: true } table && table.ownSeatOnPlace() == 0 && menu("in_game_menu").activeSelf);
        SceneObject panel = menu("in_game_menu").find("tournament_status")!;
        player.waitFor(() => panel.activeSelf && text(panel, "rank") == "–");

        time.isPlaying = true;
        // The dash stands for no rank yet and was seen before play began, so its change comes from
        // playing. The condition itself makes the moves, once per poll.
        player.waitFor(() =>
        {
            player.play();
            return text(panel, "rank") != "–";
        });
        press("in_game_menu", "results_button");
        // Rows may be present but inactive, so the active ones are counted: one for each sample
        // person and one more.
        player.waitFor(() => menu("ranking_menu").activeSelf && menu("ranking_menu").find("ranking_list")!.children.Count(row => row.activeSelf) == SamplePeople.ALL.Length + 1);

        player.post(GameMovesProcedureMessage.exitGame());
        player.waitFor(() => menu("tournaments_menu").activeSelf && player.table == null && cards("active_tournaments").Count == 1);
    }

    [Fact]
    public void aPrizeIsPaidOnce()
    {
        int coins = player.get<CoinManager>().numCoins();
        // The first round claims the prize and the second must find the button hidden and nothing
        // available. The loop variable hides the inherited clock, hence this.time below; the
        // rewards object is built anew there, so it can know of the claim only through the key
        // value store.
        for (int time = 0; time < 2; time++)
        {
            player.open("tournaments");
            player.waitFor(() => cards("finished_tournaments").Count == 1 && text(cards("finished_tournaments")[0], "my_rank", "rank") != "–");
            SceneObject claim = EngineUtil.findObject(cards("finished_tournaments")[0], "button_claim_rewards");
            Assert.Equal(time == 0, claim.activeSelf);
            // also after a restart
            Assert.Equal(time == 0 ? SampleTournaments.PRIZE : 0,
                new TournamentRewards(this.time, player.get<KeyValueStore>()).available(SampleTournaments.FINISHED));
            if (claim.activeSelf)
            {
                press(cards("finished_tournaments")[0], "button_claim_rewards");
                player.waitFor(() => menu("coins_reward_menu").activeSelf);
                press("coins_reward_menu", "claim_button");
            }
        }
        // The balance is compared after settling, and must have grown by one prize although the
        // card was visited twice.
        player.get<CoinManager>().settle();
        Assert.Equal(coins + SampleTournaments.PRIZE, player.get<CoinManager>().numCoins());
    }

    [Fact]
    public void aFriendIsMetAtHisTable()
    {
        player.open("friends");
        player.waitFor(() => menu("friends_menu").find("online_friends_list")!.children.Count == 3);
        press(menu("friends_menu").find("online_friends_list")!.children[1], "join_button");
        player.waitFor(() => player.table is { isTournament: true, missionId: 1 } && menu("in_game_menu").activeSelf);
    }

    [Fact]
    public void aFriendIsMetThoughTheServerDoesNotSayHowLongHisTournamentLasts()
    {
        // The status carries no duration, and the join is asked for before the menu is opened, so
        // the wish has to last until the tournaments are there.
        player.get<TournamentsMenu>().joinFriend(new FriendOnlineStatus { tournamentId = 1, gameId = 0 });
        player.open("tournaments");
        player.waitFor(() => player.table is { isTournament: true, missionId: 1 } && menu("in_game_menu").activeSelf);
    }

    [Fact]
    public void whateverTheServerSaysAtAWrongTimeOpensNothing()
    {
        player.open("tournaments");
        player.waitFor(() => cards("active_tournaments").Count == 3);
        // pings wait behind the long list
        Speed.factor = 1;
        // None of these was asked for. The long list has ids 0 to 998, of which 500 are even with
        // type 400 and 499 are odd with type 12345, yet exactly 50 cards may appear. The largest
        // int and long are sent because adding to them would overflow.
        Message[] unasked =
        [
            new TournamentRankingMsg { missionId = 2, ranking = [new()] }, new TournamentResultUpdateMsg { missionId = 77, rewardCoins = 9 },
            new TournamentLeadersMsg { missionId = 1, leaders = [.. Enumerable.Repeat(new TournamentUserStatus(), 99)] },
            new FindTournamentsMsg
            {
                tournaments = [.. Enumerable.Range(0, 999).Select(id => new TournamentState
                {
                    tournamentId = id, tournamentType = id % 2 == 0 ? 400 : 12345, numPlayers = int.MaxValue, expiresIn = long.MaxValue,
                })],
            },
        ];
        Array.ForEach(unasked, message => peer.send(message, FIRST_USER));
        player.waitFor(() => cards("active_tournaments").Count == 50);
        Assert.True(menu("tournaments_menu").activeSelf);
        // the server closes while the player waits for a seat
        press(cards("active_tournaments")[0], "button_play");
        peer.Dispose();
        var manager = player.get<OnlineConnectionManager>();
        // The loss is reported by hand with the current server id, so the test does not depend on
        // when the client would notice the closed peer.
        manager.connectionLost(manager.currentConnectedServerId);
        player.waitFor(() => !menu("tournaments_menu").activeSelf && !menu("global_spinner").activeSelf);
    }

    private static IReadOnlyList<SceneObject> cards(string list) => menu("tournaments_menu").find(list)!.children;

    /// <summary>
    /// Goes down one name at a time: "my_rank", "rank" looks for rank within my_rank. The last
    /// object must hold a label.
    /// </summary>
    private static string text(SceneObject holder, params string[] path) =>
        path.Aggregate(holder, EngineUtil.findObject).get<Label>()!.text;
}
