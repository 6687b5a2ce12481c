/*
 * Runs a panel that shows the own tricks and bid, a finished trick or an overview of all cards. A
 * click on the icon asks the server for the finished tricks; displayHands stores the answer, and
 * the update that follows draws it. The buttons switch pages through show, which remembers the
 * view and turns the parts of the panel on or off to match. update calls show with the current
 * view, so an open page follows the game, and closes the page when the player can't play.
 */
using System.Collections.Immutable;
using System.Globalization;
using engine;
using spades;

namespace client;

/// <summary>The own tricks and bid, and a look back: the last trick is free, earlier ones and the cards still out cost coins.</summary>
public class SpadesLastHandMenu(
    ClientSender clientSender, ActiveGame activeGame, CoinPayment coinPayment, PricingManager pricingManager, GameGraphicsManager graphics)
{
    private const string LAST_HAND = "last_hand";
    private const int LAST_HAND_COINS = 2;
    private const string REMAINING_CARDS = "remaining_cards";
    private const int REMAINING_CARDS_COINS = 7;
    private const string SUPER_ACE = "A+";
    private const string SUPER_TWO = "2-";

    private static readonly Color PLAYED = Color.parse("#7D72A0");
    private static readonly Color OWN = Color.parse("#7BF29A");

    /// <summary>
    /// The first part names the row and the letter starts the card code, so the queen of spades is
    /// S13.
    /// </summary>
    private static readonly (string row, string suit)[] SUITS = [("spades", "S"), ("hearts", "H"), ("clubs", "C"), ("diamonds", "D")];

    /// <summary>From the lowest card to the highest, as the cards are numbered.</summary>
    private static readonly int[] NUMBERS = [2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 13, 14, 1];

    private SceneObject panel = null!;
    private IReadOnlyList<SpadesHand> hands = [];
    /// <summary>
    /// Index into hands, which run from the oldest trick to the newest; the look back starts at the
    /// end.
    /// </summary>
    private int shownHand;
    private bool canLookBack;
    private View view;

    private enum View { CLOSED, HAND, REMAINING_CARDS }

    private int lastHandCoins => pricingManager.coins(LAST_HAND, LAST_HAND_COINS);
    private int remainingCardsCoins => pricingManager.coins(REMAINING_CARDS, REMAINING_CARDS_COINS);

    public void initialize(SceneObject section)
    {
        panel = EngineUtil.findObject(section, "left_panel");
        find("last_hand_icon").onClick(() =>
            clientSender.sendMessage(new SpadesHandsMove { gameId = activeGame.gameId, place = activeGame.seatOnPlace }, activeGame.serverId));
        find("button_previous").onClick(() =>
        {
            // The index is checked before paying, so nothing is charged on the first trick; if the
            // payment doesn't succeed, the page stays as it is.
            if (shownHand > 0 && coinPayment.pay(LAST_HAND, lastHandCoins))
            {
                shownHand--;
                show(View.HAND);
            }
        });
        find("button_remaining").onClick(() =>
        {
            if (coinPayment.pay(REMAINING_CARDS, remainingCardsCoins))
            {
                show(View.REMAINING_CARDS);
            }
        });
        find("close_button").onClick(() => show(View.CLOSED));
    }

    public void localize()
    {
        panel.setText("previous_text", Loc.t("common.previous"));
        panel.setText("remaining_text", Loc.t("game_menu.spades.remaining_cards"));
        panel.setText("remaining_title", Loc.t("game_menu.spades.remaining_cards"));
    }

    /// <summary>A new deal may have begun since they were asked for; then there is nothing to show.</summary>
    public void displayHands(IReadOnlyList<SpadesHand> finished)
    {
        (hands, shownHand) = (finished, finished.Count - 1);
        // With no tricks shownHand is -1, and the closed view keeps show from using it as an
        // index.
        view = finished.Count > 0 ? View.HAND : View.CLOSED;
    }

    public void update(SpadesClientModel table, bool canPlay)
    {
        int seat = table.ownSeatOnPlace();
        string own = seat >= 0 && table.status!.isGameActiveAndPlaying() ? table.lastRound.takesAndBid(seat) : "";
        find("current_bid").setActive(own.Length > 0);
        find("current_bid").setText("text", own);
        if (!canPlay)
        {
            view = View.CLOSED;
        }
        // Has to be set before show is called, because the icon there depends on it. A single
        // taken card is enough.
        canLookBack = canPlay && taken(table).Any();
        show(view);
    }

    private void show(View next)
    {
        view = next;
        find("last_hand_icon").setActive(canLookBack && view == View.CLOSED);
        find("left_menu").setActive(view != View.CLOSED);
        find("last_hand_cards").setActive(view == View.HAND);
        find("buttons").setActive(view == View.HAND);
        find("remaining_cards").setActive(view == View.REMAINING_CARDS);
        if (view == View.CLOSED || activeGame.clientModel is not SpadesClientModel table)
        {
            return;
        }
        if (view == View.HAND)
        {
            displayHand(hands[shownHand], table.ownSeatOnPlace());
        }
        else
        {
            displayRemainingCards(table);
        }
    }

    /// <summary>Every card lies where its player sits.</summary>
    private void displayHand(SpadesHand hand, int ownSeat)
    {
        find("button_previous").get<Button>()!.interactable = shownHand > 0;
        find("button_previous").setText("num_coins", lastHandCoins.ToString(CultureInfo.InvariantCulture));
        find("button_remaining").setText("num_coins", remainingCardsCoins.ToString(CultureInfo.InvariantCulture));
        panel.setText("hand_index", FormattableString.Invariant($"{shownHand + 1}."));
        for (int place = 0; place < SpadesModelConfig.SEATS; place++)
        {
            // Turns a place on screen, counted from the own seat, into the position in the order
            // of play, as the cards start with firstPlayer. With four seats, own seat 1 and first
            // player 3, place 0 gives (0 + 1 - 3 + 4) % 4 = 2, so the own card was the third.
            // Without the added SEATS the left side could be negative, and % would then give a
            // negative index.
            int played = (place + ownSeat - hand.firstPlayer + SpadesModelConfig.SEATS) % SpadesModelConfig.SEATS;
            SceneObject card = find("c_" + place);
            card.get<Image>()!.sprite = Resources.texture(graphics.cardTexture(hand.cards[played]));
            // The way back from the position to the seat: position 2 after first player 3 is seat
            // (2 + 3) % 4 = 1.
            EngineUtil.findObject(card, "winner").setActive(hand.taker == (played + hand.firstPlayer) % SpadesModelConfig.SEATS);
            EngineUtil.findObject(card, "super_card").setActive(played == hand.superAcePos || played == hand.superTwoPos);
            // Ordinary cards get the text for the two as well, but their mark stays hidden.
            card.setText("super_card", played == hand.superAcePos ? SUPER_ACE : SUPER_TWO);
        }
    }

    /// <summary>Played cards are pale and the own ones green, so the others hold the rest.</summary>
    private void displayRemainingCards(SpadesClientModel table)
    {
        HashSet<string> played = [.. taken(table), .. table.bottomCards().cards];
        ImmutableArray<string> own = table.playerCards(table.ownSeatOnPlace()).cards;
        foreach ((string row, string suit) in SUITS)
        {
            SceneObject cards = EngineUtil.findObject(find(row), "cards");
            for (int i = 0; i < NUMBERS.Length; i++)
            {
                string card = FormattableString.Invariant($"{suit}{NUMBERS[i]}");
                // The children have to match NUMBERS in count and order, with the ace last.
                Label name = cards.children[i].get<Label>()!;
                name.text = nameOf(NUMBERS[i]);
                // Played is tested before own, and null replaces a colour left from an earlier
                // drawing.
                name.color = played.Contains(card) ? PLAYED : own.Contains(card) ? OWN : null;
            }
        }
    }

    private static string nameOf(int number) => number switch
    {
        1 => "A", 12 => "J", 13 => "Q", 14 => "K", _ => number.ToString(CultureInfo.InvariantCulture),
    };

    private static IEnumerable<string> taken(SpadesClientModel table) =>
        Enumerable.Range(0, SpadesModelConfig.SEATS).SelectMany(seat => table.cardBox(core.CardBox.TAKEN_CARDS + seat)!.cards);

    private SceneObject find(string name) => EngineUtil.findObject(panel, name);
}
