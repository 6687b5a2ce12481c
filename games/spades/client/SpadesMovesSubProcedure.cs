/*
 * Turns the player's presses on cards and buttons into Spades moves. Choosing a booster stores it
 * in activated and opens the whole hand for play; the next card that is played carries it along.
 * Changes to the hand run on the main thread, where cardsStatus remembers how each card was, so
 * that giving the booster back restores it. A new turn forgets both.
 */
using engine;
using spades;

namespace client;

/// <summary>The player's cards and his boosters. A booster is chosen first; the next own card is then played as that.</summary>
public class SpadesMovesSubProcedure(
    ClientSender clientSender, ClientGames clientGames, InGameMenu inGameMenu, ActiveGame activeGame, InQueue inQueue,
    MainThreadExecutor mainThreadExecutor) : OwnMoves(clientSender, clientGames, inGameMenu, activeGame, SpadesModelConfig.TYPE)
{
    public const string SUPER_ACE = "super_ace";
    public const string SUPER_TWO = "super_two";
    public const string BREAK_THE_SPADES = "break_the_spades";

    private const float LAYOUT_SECONDS = 0.1f;

    /// <summary>
    /// Maps the button's name to the value that is sent in the move, the outline of the hand and
    /// the message for the player.
    /// </summary>
    private static readonly Dictionary<string, (string superCard, Color outline, string text)> BOOSTERS = new()
    {
        [SUPER_ACE] = (SpadesDropCardMove.SUPER_ACE, SpadesGuiModel.WINNING, "message.spades.super_ace"),
        [SUPER_TWO] = (SpadesDropCardMove.SUPER_TWO, Color.parse("#FF6B6B"), "message.spades.super_two"),
    };

    /// <summary>How the own cards were before a booster was chosen. Main thread only.</summary>
    private readonly Dictionary<GuiCard, (bool disabled, bool droppable)> cardsStatus = [];

    /// <summary>The booster for the next own card, or empty.</summary>
    private volatile string activated = "";

    protected override void pressed(GameMovesProcedureMessage msg)
    {
        switch (msg.action)
        {
            case GameMovesProcedureMessage.Action.DROP_CARD:
                // With no booster chosen the lookup for the empty name yields a default entry
                // whose superCard is null, so the move carries an empty string.
                string superCard = BOOSTERS.GetValueOrDefault(activated).superCard ?? "";
                // The booster is used up only if play accepts the card; otherwise it stays chosen
                // for the next try.
                if (play(new SpadesDropCardMove { card = msg.card, superCard = superCard }, msg.card))
                {
                    activated = "";
                }
                break;
            case GameMovesProcedureMessage.Action.GAME_BUTTON when isOnTurn && msg.item == BREAK_THE_SPADES:
                send(new SpadesBreakTheSpadesMove());
                break;
            case GameMovesProcedureMessage.Action.GAME_BUTTON when isOnTurn && BOOSTERS.ContainsKey(msg.item ?? ""):
                choose(msg.item!);
                break;
        }
    }

    protected override void turnAnnounced(bool isOwn)
    {
        activated = "";
        // Cleared on the main thread, because only that thread may touch the dictionary.
        mainThreadExecutor.executeFixedTick(cardsStatus.Clear);
    }

    /// <summary>Pressed again, it is given back.</summary>
    private void choose(string booster)
    {
        activated = activated == booster ? "" : booster;
        // The delayed call works with the choice made by this press, even if activated changes
        // before it runs.
        string chosen = activated;
        if (chosen.Length > 0)
        {
            inQueue.post(new UiMessage(Loc.t(BOOSTERS[chosen].text)));
        }
        mainThreadExecutor.executeFixedTick(() => adjustHand(chosen));
    }

    /// <summary>With a booster every card can be played.</summary>
    private void adjustHand(string booster)
    {
        // Without a Spades table or an own seat there is no hand to adjust.
        if (activeGame is not { guiModel: SpadesGuiModel table, seatOnPlace: >= 0 and var seat })
        {
            return;
        }
        GuiCardBox hand = table.playerCards(seat);
        foreach (GuiCard card in hand.cards)
        {
            if (booster.Length > 0)
            {
                // TryAdd keeps the first state when the player switches boosters. A card that was
                // (true, false) becomes (false, true) with the ace; choosing the two then leaves
                // the saved (true, false) alone, and giving that back restores it.
                cardsStatus.TryAdd(card, (card.disabled, card.droppable));
                (card.disabled, card.droppable) = (false, true);
                card.outlineIn(BOOSTERS[booster].outline);
            }
            else if (cardsStatus.TryGetValue(card, out (bool disabled, bool droppable) before))
            {
                (card.disabled, card.droppable) = before;
                card.outlined = card.droppable;
            }
        }
        if (booster.Length == 0)
        {
            // Emptied after the restore, so that the next choice saves the cards as they are then.
            cardsStatus.Clear();
        }
        table.cardAnimations?.rescheduleHand(hand, seat, LAYOUT_SECONDS, 0);
    }
}
