using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>
/// How cards travel between the boxes of one table. What lies in the middle is a pile; games with a trick, a row or a grid
/// there say where each card lies.
/// </summary>
public class CardAnimations(GuiModel guiModel, AnimationScheduler scheduler)
{
    public const float ANIMATION_DELAY_BETWEEN_CARDS = 0.1f;
    private const int SPEED_DEAL_SOUNDS = 5;
    private const float LAYOUT_SECONDS = 0.1f;
    private const float CLOSE_SECONDS = 0.25f;
    private const float GATHER_SECONDS = 0.5f;

    /// <summary>There the player sees what he gets, before it slips between the others.</summary>
    private static readonly Vector3 BEFORE_HAND = new(0, 4, -6);

    /// <summary>The share of a throw after which the card lies on the pile; the rest of it only settles.</summary>
    private const float LANDED = 0.6f;

    private static readonly Vector3 IN_HAND = new(0.55f, 1, 0.75f);

    private readonly AudioManager audioManager = guiModel.helper.audioManager;
    private readonly ClientModel clientModel = guiModel.clientModel;

    protected GuiModel guiModel { get; } = guiModel;
    protected AnimationScheduler scheduler { get; } = scheduler;

    /// <summary>On their way to a hand, or waiting in the stock for it; nobody else may move them.</summary>
    private readonly HashSet<GuiCard> arriving = [];

    // ---- where cards lie ----

    /// <summary>Cards in the middle are so much larger than those of a hand.</summary>
    protected virtual float bottomBoxScale => 1.6f;

    /// <summary>In the middle of the table the newest card is the box's first and lies on top.</summary>
    /// <param name="angle">Of the seat that played the card.</param>
    protected virtual Vector3 cardInBottomBoxPosition(GuiCard card, GuiCardBox bottomBox, float angle) =>
        new(0, HandFan.CARD_THICKNESS * (bottomBox.cards.Count - bottomBox.cards.IndexOf(card)), 0);

    /// <inheritdoc cref="cardInBottomBoxPosition"/>
    protected virtual Quaternion cardInBottomBoxRotation(GuiCard card, GuiCardBox bottomBox, float angle) => Quaternion.Identity;

    /// <summary>Of the seat that played a card which lies in the middle already; only games that lay cards towards the seats know it.</summary>
    protected virtual float angleInBottomBox(GuiCard card, GuiCardBox bottomBox) => 0;

    /// <summary>A taken card lies face down, like the stock.</summary>
    protected virtual Quaternion cardOnPileRotation => Quaternion.Identity;

    protected Vector3 inBottomBox => IN_HAND * bottomBoxScale;

    /// <summary>Where the newest card of a face-down pile lies.</summary>
    private static Vector3 onPile(GuiCardBox pile) => new(0, -HandFan.CARD_THICKNESS * pile.cards.Count, 0);

    private static void transferCardToCardBox(GuiCardBox? from, GuiCardBox to, GuiCard card)
    {
        from?.cards.Remove(card);
        to.cards.Insert(0, card);
    }

    private GuiCardBox? boxOf(GuiCard card) => guiModel.allBoxes.FirstOrDefault(box => box.cards.Contains(card));

    // ---- at once ----

    /// <summary>Lays a table out as it is when the player comes to it.</summary>
    public void initialPositions()
    {
        var unused = new Queue<GuiCard>(guiModel.cards);
        foreach (ClientCardBox box in clientModel.allBoxes().Where(box => !box.name.StartsWith(CardBox.PLAYER_CARDS)))
        {
            bool isOpen = box.name == CardBox.BOTTOM_CARDS;
            foreach (string text in box.cards)
            {
                GuiCard card = guiModel.isExtraCard(text) ? extraCard(text) : unused.Dequeue();
                card.hash = text;
                if (isOpen)
                {
                    put(card, guiModel.bottomCards(), inBottomBox);
                }
                else
                {
                    putCardToPileBoxImmediate(card, guiModel.cardBox(box.name)!);
                }
            }
            if (isOpen)
            {
                rescheduleBottomBox(guiModel.bottomCards(), 0, 0, applyRotation: true);
            }
        }
        for (int seat = 0; seat < clientModel.status!.numPlayers; seat++)
        {
            GuiCardBox hand = guiModel.playerCards(seat);
            foreach (string text in clientModel.playerCards(seat).cards)
            {
                GuiCard card = unused.Dequeue();
                card.hash = text;
                put(card, hand, IN_HAND);
            }
            hand.syncOrder(clientModel.playerCards(seat));
            rescheduleHand(hand, seat, LAYOUT_SECONDS, 0);
        }
    }

    /// <summary>Gathers every card; boosters leave the table. Who looks sees them fly.</summary>
    public void putAllCardsToDealBox()
    {
        GuiCardBox stock = guiModel.dealCards();
        HashSet<GuiCard> flying = guiModel.table.activeInHierarchy
            ? [.. guiModel.allBoxes.Where(box => box != stock && box.root.activeInHierarchy).SelectMany(box => box.cards)]
            : [];
        foreach (GuiCard card in guiModel.cards)
        {
            card.outlined = false;
            boxOf(card)?.cards.Remove(card);
            Tweens.cancel(card.root);
        }
        foreach (GuiCardBox box in guiModel.allBoxes)
        {
            box.cards.ForEach(guiModel.helper.extraCards.putBackCard);
            box.cards.Clear();
        }
        foreach (GuiCard card in guiModel.cards)
        {
            if (!flying.Contains(card))
            {
                putCardToPileBoxImmediate(card, stock);
                continue;
            }
            stock.cards.Insert(0, card);
            carry(card, stock);
            scheduler.tweenTo(card.root, new Pose(onPile(stock), Quaternion.Identity), GATHER_SECONDS);
            scheduler.track(Tweens.scale(card.root, IN_HAND, GATHER_SECONDS)).ease(Ease.inOutSine);
        }
    }

    public GuiCard extraCard(string text) => guiModel.helper.extraCards.getCard(guiModel.graphics, text);

    /// <summary>Takes back a card that was shown before the server agreed: into the box where the model has it again.</summary>
    public void rollbackSpeculatedMove(string text)
    {
        // last of all in the stock: what lies there may still bear the texts of the last game
        GuiCardBox? from = guiModel.allBoxes.OrderBy(box => box == guiModel.dealCards()).FirstOrDefault(box => box.findCardByHash(text) != null);
        if (from?.findCardByHash(text) is not { } card)
        {
            return;
        }
        if (card.isExtraCard)
        {
            from.cards.Remove(card);
            guiModel.helper.extraCards.putBackCard(card);
            return;
        }
        ClientCardBox? home = clientModel.allBoxes().Find(box => box.cards.Contains(text));
        if (home == null || home.name == from.name)
        {
            return;
        }
        GuiCardBox to = guiModel.cardBox(home.name)!;
        transferCardToCardBox(from, to, card);
        carry(card, to);
        // a booster may have changed its face
        card.hash = text;
        if (to.cards.Count == home.size())
        {
            to.syncOrder(home);
        }
        if (home.name == CardBox.BOTTOM_CARDS)
        {
            rescheduleBottomBox(to, CLOSE_SECONDS, 0, applyRotation: true);
        }
        else
        {
            card.root.localScale = IN_HAND;
        }
    }

    private void putCardToPileBoxImmediate(GuiCard card, GuiCardBox pile)
    {
        put(card, pile, IN_HAND);
        new Pose(onPile(pile), Quaternion.Identity).applyTo(card.root);
    }

    private void put(GuiCard card, GuiCardBox to, Vector3 scale)
    {
        arriving.Remove(card);
        to.cards.Insert(0, card);
        card.root.setParent(to.root, keepWorldPose: false);
        card.root.localScale = scale;
        card.root.setActive(true);
        card.disabled = card.droppable = card.outlined = false;
    }

    /// <summary>Puts the card under another box and leaves it where it is seen.</summary>
    protected void carry(GuiCard card, GuiCardBox to)
    {
        arriving.Remove(card);
        card.root.setParent(to.root);
        card.root.setActive(true);
        card.disabled = card.droppable = card.outlined = false;
    }

    // ---- step by step ----

    public void dealCards(IReadOnlyList<string> texts, int seat, float duration, float delay, string sound) =>
        scheduler.scheduleAction(() =>
        {
            (GuiCardBox stock, GuiCardBox hand) = (guiModel.dealCards(), guiModel.playerCards(seat));
            var dealt = new List<GuiCard>();
            foreach (string text in texts)
            {
                if (stock.cards.FirstOrDefault() is not { } card)
                {
                    break;
                }
                card.hash = guiModel.hideCardsOnDeal ? Card.BLANK : text;
                transferCardToCardBox(stock, hand, card);
                dealt.Add(card);
                arriving.Add(card);
            }
            try
            {
                if (!guiModel.hideCardsOnDeal)
                {
                    hand.syncOrder(clientModel.playerCards(seat));
                }
            }
            catch (InvalidOperationException exception)
            {
                // the cards must arrive all the same
                Log.exception(new InvalidOperationException(
                    $"problem sync on deal {clientModel.playerCards(seat)} {hand} {!clientModel.isOffline}", exception));
            }
            for (int i = 0; i < dealt.Count; i++)
            {
                GuiCard card = dealt[i];
                string? heard = !guiModel.speedDeal || i % SPEED_DEAL_SOUNDS == 0 ? sound : null;
                scheduler.scheduleAction(() => flyToHand(card, hand, seat, duration, heard), guiModel.speedDeal ? 0 : ANIMATION_DELAY_BETWEEN_CARDS * i);
            }
            scheduler.scheduleAction(() => layHand(hand, seat, duration), ANIMATION_DELAY_BETWEEN_CARDS * dealt.Count);
        }, delay);

    public void rescheduleHand(GuiCardBox hand, int seat, float duration, float delay) =>
        scheduler.scheduleAction(() => layHand(hand, seat, duration), delay);

    /// <summary>Turns a card up from the stock and lays it into the middle.</summary>
    public void turnUpCard(string text, float duration, float delay) =>
        scheduler.scheduleAction(() =>
        {
            (GuiCardBox stock, GuiCardBox pile) = (guiModel.dealCards(), guiModel.bottomCards());
            GuiCard card = stock.findOrFirstCard(text);
            card.hash = text;
            transferCardToCardBox(stock, pile, card);
            carry(card, pile);
            (Vector3 from, Vector3 to) = (card.root.localPosition, cardInBottomBoxPosition(card, pile, 0));
            scheduler.tweenAlong(card.root, [from, from, (from + to) / 2 + new Vector3(0, 10, 0), to, to],
                cardInBottomBoxRotation(card, pile, 0), inBottomBox, duration, Ease.outCubic);
            soundOnLanding(pile, "drop_card", duration);
        }, delay);

    /// <summary>Plays a card onto the pile; a booster comes from nowhere.</summary>
    public void dropCard(GuiCard card, int seat, float duration, float delay, string? soundOnThrow) =>
        scheduler.scheduleAction(() =>
        {
            (GuiCardBox hand, GuiCardBox pile) = (guiModel.playerCards(seat), guiModel.bottomCards());
            if (card.isExtraCard)
            {
                card.root.setParent(hand.root, keepWorldPose: false);
                card.root.localScale = IN_HAND;
                Pose.ORIGIN.applyTo(card.root);
            }
            // as high as from its place in the hand, also when the player has dragged it up
            Vector3 above = pile.root.toLocal(hand.root.toWorld(card.root.localPosition with { Y = -10, Z = -15 }));
            transferCardToCardBox(hand, pile, card);
            layHand(hand, seat, CLOSE_SECONDS);
            carry(card, pile);
            float angle = guiModel.getPlayerAngle(seat);
            (Vector3 from, Vector3 to) = (card.root.localPosition, cardInBottomBoxPosition(card, pile, angle));
            scheduler.tweenAlong(card.root, [from, from, above, to, to], cardInBottomBoxRotation(card, pile, angle), inBottomBox, duration,
                Ease.outCubic);
            soundOnLanding(pile, soundOnThrow ?? "drop_card", duration);
        }, delay);

    /// <summary>Shuffles played cards back into the stock, all but the newest.</summary>
    public void refillStock(int count, float duration, float delay) => scheduler.scheduleAction(() =>
    {
        (GuiCardBox pile, GuiCardBox stock) = (guiModel.bottomCards(), guiModel.dealCards());
        foreach (GuiCard card in pile.cards.Skip(1).Take(count).ToArray())
        {
            if (card.isExtraCard)
            {
                pile.cards.Remove(card);
                guiModel.helper.extraCards.putBackCard(card);
                continue;
            }
            card.hash = Card.BLANK;
            pile.cards.Remove(card);
            stock.cards.Add(card);
            flyToPile(card, stock, duration);
        }
        rescheduleBottomBox(pile, duration, 0, applyRotation: false);
    }, delay);

    /// <summary>The trick goes to its taker: one card after the other flies from the middle onto his pile.</summary>
    /// <param name="taken">All cards in the middle unless they are named.</param>
    public void takeTrick(GuiCardBox takenBox, float duration, float delay, string? sound, IReadOnlyList<GuiCard>? taken = null) =>
        scheduler.scheduleAction(() =>
        {
            GuiCardBox bottomBox = guiModel.bottomCards();
            GuiCard[] cards = [.. taken ?? bottomBox.cards];
            for (int i = 0; i < cards.Length; i++)
            {
                putCardToPileBox(cards[i], bottomBox, takenBox, duration, ANIMATION_DELAY_BETWEEN_CARDS * i, sound);
            }
        }, delay);

    /// <summary>Lays a card onto a stock or a pile of taken cards.</summary>
    public void putCardToPileBox(GuiCard card, GuiCardBox from, GuiCardBox to, float duration, float delay, string? sound) =>
        scheduler.scheduleAction(() =>
        {
            transferCardToCardBox(from, to, card);
            Tween flight = flyToPile(card, to, duration);
            if (sound != null)
            {
                flight.onComplete(() => audioManager.playSound(to, sound));
            }
        }, delay);

    /// <summary>Lays anew what lies in the middle.</summary>
    public virtual void rescheduleBottomBox(GuiCardBox bottomBox, float duration, float delay, bool applyRotation) =>
        scheduler.scheduleAction(() =>
        {
            foreach (GuiCard card in bottomBox.cards)
            {
                card.root.localScale = inBottomBox;
                float angle = angleInBottomBox(card, bottomBox);
                scheduler.track(Tweens.moveLocal(card.root, cardInBottomBoxPosition(card, bottomBox, angle), duration));
                if (applyRotation)
                {
                    scheduler.track(Tweens.rotateLocal(card.root, cardInBottomBoxRotation(card, bottomBox, angle), duration));
                }
            }
        }, delay);

    private Tween flyToPile(GuiCard card, GuiCardBox pile, float duration)
    {
        carry(card, pile);
        (Vector3 from, Vector3 to) = (card.root.localPosition, onPile(pile));
        return scheduler.tweenAlong(card.root, [from, from, new(from.X / 3, -15, from.Z / 3), to, to], cardOnPileRotation, IN_HAND,
            duration, Ease.inCubic);
    }

    private void soundOnLanding(GuiCardBox pile, string sound, float duration) =>
        Tweens.delayedCall(duration * LANDED, () => audioManager.playSound(pile, sound), pile.root);

    private void flyToHand(GuiCard card, GuiCardBox hand, int seat, float duration, string? sound)
    {
        if (!hand.cards.Contains(card))
        {
            return;
        }
        if (sound != null)
        {
            audioManager.playSound(guiModel.dealCards(), sound);
        }
        carry(card, hand);
        Pose to = poseInHand(hand, card, seat);
        Vector3 from = card.root.localPosition;
        bool isOwn = guiModel.isOwnSeat(seat);
        Vector3 via = to.position + (isOwn ? BEFORE_HAND : new Vector3(0, 1, -3));
        arriving.Add(card);
        scheduler.tweenAlong(card.root, [from, from, via, to.position, to.position], to.rotation, IN_HAND, duration,
            isOwn ? Ease.inOutSine : Ease.outCubic).onComplete(() =>
            {
                // the hand may have been laid anew meanwhile
                arriving.Remove(card);
                scheduler.tweenTo(card.root, poseInHand(hand, card, seat), CLOSE_SECONDS);
            });
    }

    private void layHand(GuiCardBox hand, int seat, float duration)
    {
        foreach (GuiCard card in hand.cards.Except(arriving))
        {
            scheduler.tweenTo(card.root, poseInHand(hand, card, seat), duration);
            card.root.localScale = IN_HAND;
        }
    }

    private Pose poseInHand(GuiCardBox hand, GuiCard card, int seat) => guiModel.fanOf(seat).poseOf(
        [.. hand.cards.Select(each => each.disabled)], hand.cards.IndexOf(card));
}
