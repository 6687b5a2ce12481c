/*
 * Leads the player through a duel by switching between three panels: the list of clubs, the wait
 * and the result. joinClub sends the request and shows the wait, joinedGame takes the entry, and
 * displayWinners pays the reward; leftGame decides between a spent entry and a refund. The chosen
 * club is shared with the panels through activeDuel.club, while DuelCoins keeps a stored mark of
 * the paid entry. From that mark, initialize settles at the next start what an interrupted run has
 * left open.
 */
using core;
using engine;

namespace client;

/// <summary>
/// Clubs in which a few people play one game for coins: the list, the wait for opponents and the result. The entry is paid
/// when the duel begins, so whoever finds no opponents keeps his coins.
/// </summary>
public class DuelMenu(
    InQueue inQueue, ClientSender sender, RatingStorage ratingStorage, UserInfoStorage userInfoStorage, CoinStatus coinStatus, DuelCoins coins,
    AdManager adManager, MainCamera mainCamera, MultiplayerUtil multiplayerUtil, ActiveGame activeGame, ActiveDuel activeDuel,
    OnlineConnectionManager onlineConnectionManager, DuelClubsSubMenu clubsPanel, DuelMatchingUsersSubMenu matchingPanel, DuelWinnerUsersSubMenu resultPanel)
    : Menu("duel", "duel_menu"), TableWatcher
{
    private const string CLUBS = "duel_list";
    private const string MATCHING = "matching";
    private const string RESULT = "winners";
    private const float AD_SECONDS = 1;

    /// <summary>
    /// Club whose entry initialize has already given back, kept until the player is told or the
    /// entry is taken anew.
    /// </summary>
    private DuelClub? brokenOff;
    /// <summary>
    /// Club of a duel that went on when the program was closed. Its entry is not given back yet:
    /// joinedGame does that if the player returns, and joinClub drops the claim.
    /// </summary>
    private DuelClub? givenUp;
    /// <summary>
    /// Set by joinedGame and reset by joinClub, so a second joinedGame for the same request doesn't
    /// charge again.
    /// </summary>
    private bool isPaid;
    /// <summary>
    /// The duelId of the last result shown, so that the same result arriving twice pays once;
    /// joinClub sets it back to -1.
    /// </summary>
    private int finishedDuel = -1;
    /// <summary>
    /// Number of the latest request to join, by which refused tells a current refusal from one that
    /// answers an earlier request.
    /// </summary>
    private int joinRequest = -1;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        coinStatus.initialize(root);
        coins.initialize(root, () => clubsPanel.dearestEntry);
        clubsPanel.initialize(find(CLUBS), joinClub);
        matchingPanel.initialize(find(MATCHING));
        resultPanel.initialize(find(RESULT));
        // the last run may have ended in the middle of a duel; if its table is still there, coming back to it is paid anew
        (givenUp, brokenOff) = (coins.closedDuel(), coins.refund());
        // joinedGame charges only when a club is known, so the club must be set here for a player
        // who comes back to his table without choosing it again.
        activeDuel.club = givenUp ?? brokenOff;
        Application.quitting.add(programCloses);
        onClick("button_home", disconnect);
        onClick("back_button", activateClubsList);
        onClick("next_button", activateClubsList);
        onClick("play_again_button", () => joinClub(activeDuel.club!));
        show(CLUBS);
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        mainCamera.setForMenu();
        // The player has left the table and the server can hear it, so the duel is given up. With
        // the mark cleared, a later refund finds nothing.
        if (activeGame.clientModel is { isDuel: true, userHasLeft: true } given && isServerThere(given))
        {
            coins.entryIsSpent();
        }
        clubsPanel.clearWithoutConnection();
        // displayWinners opens this menu with RESULT after it has shown that panel; going to the
        // list here would hide the result.
        if (request.item != RESULT)
        {
            activateClubsList();
        }
        update();
        multiplayerUtil.connect(this, clubsPanel.ask);
    }

    protected override void closed() => clubsPanel.closed();

    public override void localize()
    {
        setText("title", Loc.t("duel.title"));
        setText("back_button", Loc.t("common.back"));
        setText("next_button", Loc.t("common.next"));
        setText("play_again_button", Loc.t("common.play_again"));
        clubsPanel.localize();
    }

    public override void orientationChange(Orientation orientation)
    {
        base.orientationChange(orientation);
        resultPanel.layOut();
    }

    public override void update()
    {
        setText("rating_text", Loc.labelled("common.rating", ratingStorage.onlineRating));
        clubsPanel.update();
        coins.update();
    }

    public void loadItems(List<DuelClub> clubs)
    {
        clubsPanel.load(clubs);
        update();
        clubsPanel.scrollToBestClub();
    }

    /// <summary>The server doesn't let him into the club: he may choose another one.</summary>
    public void refused(int refusedRequest)
    {
        // A late refusal of an earlier request, or one that comes when the wait is no longer
        // shown, must not switch the panel.
        if (refusedRequest == joinRequest && find(MATCHING).activeSelf)
        {
            activateClubsList();
        }
    }

    public void matchedUsers(List<ClientUser> matched) => matchingPanel.matchedUsers(matched);

    public void displayWinners(DuelWinnerMsg result)
    {
        // each duel pays once, and only the one that is played
        if (activeDuel.club is not { } club || result.duelId == finishedDuel
            || activeGame.clientModel is not { isDuel: true } table || result.duelId != table.duelId)
        {
            return;
        }
        finishedDuel = result.duelId;
        // Null when the player isn't in the list: his stored rating then stays as it is and the
        // reward is 0. A negative reward counts as 0 too.
        DuelWinner? own = result.winners.Find(winner => winner.userUUID == userInfoStorage.uuid);
        ratingStorage.onlineRating = own?.newRating ?? ratingStorage.onlineRating;
        int reward = Math.Max(0, own?.reward ?? 0);
        // Set before the leave message goes out, so that leftGame doesn't take this for a table
        // that the server has closed.
        table.userHasLeft = true;
        sender.sendMessage(new LeaveMove(table.gameId), table.serverId);
        resultPanel.load(result.winners, reward, hasTeams: table.status?.result.teamSize() > 1);
        // whoever has outgrown the club goes on to the next one
        bool isOutgrown = own?.newRating >= club.ratingTo;
        // With a ratingTo of 1200, a new rating of 1200 already brings the next button in place of
        // the back button. Without an own entry the comparison is false and the back button stays.
        find("back_button").setActive(!isOutgrown);
        find("next_button").setActive(isOutgrown);
        show(RESULT);
        inQueue.post(GameMovesProcedureMessage.openMenu(name, item: RESULT));
        if (reward > 0)
        {
            coins.payReward(reward, club, table, from: find("won_image"));
        }
        // Clears the stored mark, so that leftGame, or the next start, has no entry to give back
        // for a duel that had a result.
        coins.entryIsSpent();
    }

    /// <summary>The last run was killed during a duel to which the player can't come back.</summary>
    public void tellBrokenOff()
    {
        if (brokenOff is { } club)
        {
            coins.tellRefund(club);
        }
        brokenOff = null;
    }

    public void joinedGame(ClientModel table)
    {
        if (table.isDuel && activeDuel.club is { } club && !isPaid)
        {
            // A player who comes back pays once in all. With a fee of 100, a closed duel gives 100
            // back here and payEntry takes 100 again; after a kill, initialize has already given
            // the 100 back.
            if (givenUp != null)
            {
                coins.giveBack(givenUp);
            }
            (isPaid, brokenOff, givenUp) = (true, null, null);
            coins.payEntry(club, table);
        }
    }

    public void leftGame(ClientModel table)
    {
        if (table.isDuel)
        {
            // This has to be decided before userHasLeft is set below: at a table closed by the
            // server it is still false, which leads to the refund. After a result the mark is
            // empty, so refund returns null and the player is told nothing.
            if (table.userHasLeft && isServerThere(table))
            {
                coins.entryIsSpent();
            }
            else if (coins.refund() is { } club)
            {
                coins.tellRefund(club);
            }
            if (table is { active: true, userHasLeft: false } && isServerThere(table))
            {
                // the server has closed the table
                table.userHasLeft = true;
                inQueue.post(GameMovesProcedureMessage.openMenu(name));
            }
            Tweens.delayedCall(AD_SECONDS, () =>
            {
                // Asked after the delay, because the player may have gone elsewhere in the
                // meantime.
                if (isOpen)
                {
                    adManager.showInterstitial();
                }
            });
        }
    }

    /// <summary>It can hear that the player leaves.</summary>
    private bool isServerThere(ClientModel table) =>
        table.serverId == activeGame.activeServerId && onlineConnectionManager.status == OnlineConnectionStatus.CONNECTED;

    private void programCloses()
    {
        // Without a connection the mark of the running duel stays, and the next start refunds it.
        // With one it becomes a closed duel, whose entry comes back only if the player does.
        if (activeGame.clientModel is { isDuel: true } table && isServerThere(table))
        {
            coins.programCloses();
        }
    }

    private void joinClub(DuelClub wanted)
    {
        // This only compares the coins with the fee; they are taken in joinedGame, once there is a
        // table.
        if (!coins.canEnter(wanted))
        {
            return;
        }
        (activeDuel.club, isPaid, finishedDuel, givenUp) = (wanted, false, -1, null);
        var question = new JoinClubDuelMsg { clubId = wanted.id };
        joinRequest = question.uuid;
        sender.sendMessage(question, activeGame.activeServerId);
        // Empties the places of an earlier wait. The club must be set by now, because the number
        // of places shown depends on it.
        matchedUsers([]);
        show(MATCHING);
    }

    private void activateClubsList()
    {
        show(CLUBS);
        clubsPanel.scrollToBestClub();
    }

    private void disconnect()
    {
        clubsPanel.forget();
        multiplayerUtil.disconnect();
    }

    private void show(string panel)
    {
        foreach (string each in new[] { CLUBS, MATCHING, RESULT })
        {
            find(each).setActive(each == panel);
        }
    }
}
