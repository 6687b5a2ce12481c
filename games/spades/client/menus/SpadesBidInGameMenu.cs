/*
 * Runs the bidding panel: the number buttons, the blind nil offer and the notes on bags and nil.
 * initialize must come first, as it finds the panel and connects the buttons; update then shows
 * the panel for the current table or hides it. While the own cards lie face down the blind nil
 * choice takes the place of the number buttons. Both kinds of bid leave through send.
 */
using engine;
using spades;

namespace client;

/// <summary>How many tricks the player bids. Before he has seen his cards he may bid blind instead.</summary>
public class SpadesBidInGameMenu(ClientSender clientSender, ActiveGame activeGame, UserInfoService userInfoService)
{
    private SceneObject panel = null!;
    private Action changed = null!;

    /// <param name="bidMade">Nothing more can be bid until the turn is announced again.</param>
    public void initialize(SceneObject section, Action bidMade)
    {
        panel = EngineUtil.findObject(section, "spades_bid");
        changed = bidMade;
        for (int tricks = 0; tricks <= SpadesModelConfig.CARDS_PER_SEAT; tricks++)
        {
            // A for loop has one variable for all its rounds; without this copy each button would
            // send the value it has after the last round.
            int bid = tricks;
            find("bid_" + tricks).onClick(() => send(bid));
        }
        find("blind_nil_button").onClick(() => send(SpadesModel.BLIND_NIL));
        // Looking at the cards ends the blind offer: the number buttons take its place, and no bid
        // is sent by this.
        find("see_cards_button").onClick(() =>
        {
            (activeGame.guiModel as SpadesGuiModel)?.showOwnCards();
            displayBlindNil(false);
        });
    }

    public void localize()
    {
        panel.setText("title", Loc.t("game_menu.spades.bid"));
        panel.setText("blind_nil_button", Loc.t("settings.spades.blind_nil"));
        panel.setText("see_cards_button", Loc.t("game_menu.spades.see_cards"));
    }

    public void update(SpadesClientModel table, bool isBidding)
    {
        panel.setActive(isBidding);
        // Returns before the table's status is read, which is needed only while bidding.
        if (!isBidding)
        {
            return;
        }
        // Hidden only if the settings are Spades settings that forbid the zero bid; with other or
        // missing settings the button stays.
        find("bid_0").setActive(table.settings is not SpadesSettings { zeroBidEnabled: false });
        // Must follow the line for bid_0, because displayBlindNil reads whether that button is
        // active.
        displayBlindNil((activeGame.guiModel as SpadesGuiModel)?.isFaceDown(activeGame.seatOnPlace) == true);
        var result = (SpadesModelResult)table.status!.result;
        find("bags_note").setActive(result.penalizeBags);
        panel.setText("bags_text", Loc.t("game_menu.spades.bags", result.numBagsForPenalty, result.bagsPenaltyPoints));
        for (int seat = 0; seat < SpadesModelConfig.SEATS; seat++)
        {
            SceneObject player = find("player_" + seat);
            userInfoService.showMembers(player, table.playerInfo(seat));
            player.setText("points", table.lastRound.takesAndBid(seat));
        }
    }

    private void displayBlindNil(bool display)
    {
        find("blind_nil").setActive(display);
        find("bid").setActive(!display);
        // The note on nil is shown when either form of it can be bid: the blind one now on offer,
        // or the button for zero.
        find("nil_note").setActive(display || find("bid_0").activeSelf);
        panel.setText("nil_text", Loc.t("game_menu.spades.nil", display ? SpadesModelResult.BLIND_NIL_POINTS : SpadesModelResult.NIL_POINTS));
    }

    private void send(int bid)
    {
        // Called before the message goes out, so that the caller can close the bidding at once.
        changed();
        clientSender.sendMessage(new SpadesBidMove(activeGame.seatOnPlace, bid) { gameId = activeGame.gameId }, activeGame.serverId);
    }

    private SceneObject find(string name) => EngineUtil.findObject(panel, name);
}
