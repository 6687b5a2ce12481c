/*
 * Builds a made-up table in the middle of a trick and offers named moments that turn the running
 * client into further scenes. The create method deals hands, trick and taken piles from one
 * shuffled stock, so the card counts must fit together. The moments run later, on the services of
 * a client whose table is already laid, and change its models directly.
 */
using System.Numerics;
using core;
using engine;
using Microsoft.Extensions.DependencyInjection;
using spades;

namespace client;

/// <summary>A table in the middle of a trick for people who draw it.</summary>
public static class SpadesSampleTable
{
    /// <summary>
    /// By seat. The last one bids blind nil and is missing from TAKERS, so its bid still holds.
    /// </summary>
    private static readonly int[] BIDS = [4, 3, 3, SpadesModel.BLIND_NIL];

    /// <summary>Who takes one trick after the other.</summary>
    private static readonly int[] TAKERS = [0, 2, 1, 0, 1, 2];

    /// <summary>The other three have played to the trick already.</summary>
    public static SampleTable create(int ownCards, bool isSolo)
    {
        const int seats = SpadesModelConfig.SEATS;
        CardSet deck = CardSet.of(SpadesModelUtil.loadCards);
        Stack<string> stock = SampleTable.shuffle(deck.cards().Select(card => card.hash));
        // At least 1 is needed: the other seats get one card less, and a negative count makes
        // Enumerable.Range throw.
        int cards = Math.Min(ownCards, SpadesModelConfig.CARDS_PER_SEAT);
        var result = new SpadesModelResult { gameStyle = isSolo ? SpadesModelResult.STYLE_SOLO : SpadesModelResult.STYLE_PAIRS };
        var status = new SpadesStatus(result) { gameStatus = CardStatus.WAIT_FOR_MOVE, playerOnTurn = 0, canThrowTrump = true };
        result.currentRound.roundNum = 1;
        BIDS.CopyTo(result.currentRound.bids);
        fillSheet(result.currentRound);
        // Must come before the boxes are built, as the taken piles are sized by these takes. With
        // 13 cards per seat and 5 own cards, 8 tricks are gone: seats 0 to 3 have taken 3, 2, 3
        // and 0.
        for (int trick = 0; trick < SpadesModelConfig.CARDS_PER_SEAT - cards; trick++)
        {
            result.increaseTakes(TAKERS[trick % TAKERS.Length]);
        }
        // In the same example the hands use 5 + 3 * 4 = 17 cards, the trick 3 and the piles 32,
        // which is the full deck of 52.
        List<string>[] hands = [deal(cards), .. Enumerable.Range(1, seats - 1).Select(_ => deal(cards - 1))];
        ClientCardBox[] boxes =
        [
            new(CardBox.DEAL_CARDS, []), new(CardBox.BOTTOM_CARDS, deal(seats - 1)),
            .. Enumerable.Range(0, seats).Select(seat => new ClientCardBox(CardBox.TAKEN_CARDS + seat, deal(seats * result.getCurrentTakes(seat)))),
        ];
        return new(status, new SpadesSettings(), hands, boxes)
        {
            arePartnersOpen = false,
            moments =
            {
                ["broken"] = breakSpades, ["tricks"] = showTricks,
                ["out"] = client =>
                {
                    showTricks(client);
                    // Presses the menu's own button, after the tricks have been put on display.
                    EngineUtil.findObject(EngineUtil.findInMenu("in_game_menu"), "button_remaining").get<Button>()!.clicked.invoke();
                },
                // these end the trick; blind first, since cards once seen stay seen
                ["blind"] = client => bid(client, isBlind: true), ["bid"] = client => bid(client, isBlind: false),
            },
        };

        // Each call takes cards off the shared stock, so no card is dealt twice; an empty stock
        // throws.
        List<string> deal(int count) => [.. Enumerable.Range(0, count).Select(_ => stock.Pop())];
    }

    /// <summary>As wide as such numbers get.</summary>
    private static void fillSheet(SpadesRoundResult round)
    {
        // One number for each seat, fixed here and not worked out from the bids or takes.
        new[] { 1, 0, 2, 0 }.CopyTo(round.bags, 0);
        new[] { 0, 0, 0, -200 }.CopyTo(round.bonus, 0);
        new[] { 41, -130, 32, -200 }.CopyTo(round.roundPoints, 0);
        new[] { 2, 3, 9, 1 }.CopyTo(round.totalBags, 0);
        new[] { -100, 0, 0, 0 }.CopyTo(round.bagsPenalty, 0);
        new[] { 417, -130, 389, -212 }.CopyTo(round.totalPoints, 0);
    }

    /// <summary>Both effects, which in a game last two seconds at most.</summary>
    private static void breakSpades(IServiceProvider client)
    {
        var shown = (SpadesGuiModel)client.GetRequiredService<ActiveGame>().guiModel!;
        // Switched on without the timers of SpadesCardAnimations, so both stay until a bid moment
        // hides them.
        shown.brokenGlass.setActive(true);
        shown.brokenSpades.setActive(true);
        shown.brokenSpades.localPosition = SpadesCardAnimations.aboveMiddle(shown);
        // The same turn that the flying sign has when it comes from seat 0.
        shown.brokenSpades.localEuler = new Vector3(0, shown.getPlayerAngle(0) + 90, 0);
    }

    /// <summary>The player looks back.</summary>
    private static void showTricks(IServiceProvider client)
    {
        // Seat 1 leads, so the fourth card, at position 3, is from seat (1 + 3) % 4 = 0, which is
        // the taker.
        SpadesHand first = new() { cards = ["H4", "H13", "H9", "S8"], firstPlayer = 1, taker = 0, superAcePos = 3 };
        ((SpadesInGameMenu)client.GetRequiredService<InGameMenu>().activePart!).displayHands(new SpadesHandsMove { hands = [first, first] });
    }

    /// <summary>The player must bid.</summary>
    private static void bid(IServiceProvider client, bool isBlind)
    {
        ActiveGame active = client.GetRequiredService<ActiveGame>();
        (ClientModel table, var shown) = (active.clientModel!, (SpadesGuiModel)active.guiModel!);
        shown.brokenGlass.setActive(false);
        shown.brokenSpades.setActive(false);
        // Clears only the client model's trick; the drawn cards are separate objects and are
        // hidden next.
        table.bottomCards().clear();
        shown.bottomCards().cards.ForEach(card => card.root.setActive(false));
        var status = (SpadesStatus)table.status!;
        status.gameStatus = SpadesStatus.WAIT_FOR_BID;
        // Without this the bid from create would remain, and isFaceDown would not treat the hand
        // as hidden.
        status.spadesResult().setCurrentBid(0, SpadesModel.NOT_BIDDED);
        if (isBlind)
        {
            shown.playerCards(0).cards.ForEach(card => card.hash = Card.BLANK);
        }
        else
        {
            // Also records the hand in SeenHands, which ends blind bidding with it.
            shown.showOwnCards();
        }
        // Sent as a move from no seat, so the bid handler neither reveals cards nor clicks, and
        // only the status takes effect.
        client.GetRequiredService<ClientGames>().process(new SpadesBidMove(-1, -1) { gameId = table.gameId, status = status }, table.serverId);
    }
}
