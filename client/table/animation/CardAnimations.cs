using System.Numerics;
using engine;

namespace client;

/// <summary>How cards travel between the boxes of one table.</summary>
public class CardAnimations(GuiModel guiModel, AnimationScheduler scheduler)
{
    public const float SECONDS_BETWEEN_CARDS = 0.1f;
    private const float LAYOUT_SECONDS = 0.1f;
    private const float CLOSE_SECONDS = 0.25f;
    private const float GATHER_SECONDS = 0.5f;

    /// <summary>There the player sees what he gets, before it slips between the others.</summary>
    private static readonly Vector3 BEFORE_HAND = new(0, 4, -6);

    /// <summary>The share of a throw after which the card lies on the pile; the rest of it only settles.</summary>
    private const float LANDED = 0.6f;

    private static readonly Vector3 IN_HAND = new(0.55f, 1, 0.75f);

    /// <summary>Cards on the pile are larger.</summary>
    private static readonly Vector3 ON_PILE = IN_HAND * 1.8f;

    private readonly AudioManager audioManager = guiModel.services.audioManager;
    private readonly ClientModel clientModel = guiModel.clientModel;

    /// <summary>On their way to a hand; nobody else may move them.</summary>
    private readonly HashSet<GuiCard> arriving = [];

    // ---- where cards lie ----

    /// <summary>The pile's newest card is its first and lies on top.</summary>
    private static Vector3 onPile(GuiCardBox pile, GuiCard card) =>
        new(0, HandFan.CARD_THICKNESS * (pile.cards.Count - pile.cards.IndexOf(card)), 0);

    private static Vector3 inStock(GuiCardBox stock) => new(0, -HandFan.CARD_THICKNESS * stock.cards.Count, 0);

    private static Quaternion anyTurn() => Euler.about(Vector3.UnitY, Random.Shared.Next(180));

    private static void transfer(GuiCardBox? from, GuiCardBox to, GuiCard card)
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
        foreach (string _ in clientModel.dealCards().cards)
        {
            putToStock(unused.Dequeue());
        }
        foreach (string text in clientModel.bottomCards().cards)
        {
            GuiCard card = guiModel.isExtraCard(text) ? extraCard(text) : unused.Dequeue();
            card.hash = text;
            put(card, guiModel.bottomCards(), ON_PILE);
            new Pose(onPile(guiModel.bottomCards(), card), anyTurn()).applyTo(card.root);
        }
        layPile(0);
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
        foreach (GuiCard booster in guiModel.bottomCards().cards)
        {
            guiModel.services.extraCards.putBackCard(booster);
        }
        guiModel.bottomCards().cards.Clear();
        stock.cards.Clear();
        foreach (GuiCard card in guiModel.cards)
        {
            if (!flying.Contains(card))
            {
                putToStock(card);
                continue;
            }
            stock.cards.Insert(0, card);
            carry(card, stock);
            scheduler.tweenTo(card.root, new Pose(inStock(stock), Quaternion.Identity), GATHER_SECONDS);
            scheduler.track(Tweens.scale(card.root, IN_HAND, GATHER_SECONDS)).ease(Ease.inOutSine);
        }
    }

    public GuiCard extraCard(string text) => guiModel.services.extraCards.getCard(guiModel.graphics, text);

    /// <summary>Takes back a card that was shown on the pile before the server agreed.</summary>
    public void takeBack(GuiCard card, int seat)
    {
        card.outlined = false;
        guiModel.bottomCards().cards.Remove(card);
        if (card.isExtraCard)
        {
            guiModel.services.extraCards.putBackCard(card);
            return;
        }
        GuiCardBox hand = guiModel.playerCards(seat);
        hand.cards.Insert(0, card);
        card.root.setParent(hand.root);
        card.root.localScale = IN_HAND;
    }

    private void putToStock(GuiCard card)
    {
        put(card, guiModel.dealCards(), IN_HAND);
        new Pose(inStock(guiModel.dealCards()), Quaternion.Identity).applyTo(card.root);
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
    private void carry(GuiCard card, GuiCardBox to)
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
                card.hash = text;
                transfer(stock, hand, card);
                dealt.Add(card);
            }
            try
            {
                hand.syncOrder(clientModel.playerCards(seat));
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
                scheduler.scheduleAction(() => flyToHand(card, hand, seat, duration, sound), SECONDS_BETWEEN_CARDS * i);
            }
            scheduler.scheduleAction(() => layHand(hand, seat, duration, dealt), SECONDS_BETWEEN_CARDS * dealt.Count);
        }, delay);

    public void rescheduleHand(GuiCardBox hand, int seat, float duration, float delay) =>
        scheduler.scheduleAction(() => layHand(hand, seat, duration, []), delay);

    /// <summary>Turns the first card of the pile up from the stock.</summary>
    public void turnUpFirstCard(string text, float duration, float delay) =>
        scheduler.scheduleAction(() =>
        {
            (GuiCardBox stock, GuiCardBox pile) = (guiModel.dealCards(), guiModel.bottomCards());
            GuiCard card = stock.findOrFirstCard(text);
            card.hash = text;
            transfer(stock, pile, card);
            carry(card, pile);
            (Vector3 from, Vector3 to) = (card.root.localPosition, onPile(pile, card));
            scheduler.tweenAlong(card.root, [from, from, (from + to) / 2 + new Vector3(0, 10, 0), to, to], anyTurn(), ON_PILE, duration, Ease.outCubic);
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
            transfer(hand, pile, card);
            layHand(hand, seat, CLOSE_SECONDS, []);
            carry(card, pile);
            (Vector3 from, Vector3 to) = (card.root.localPosition, onPile(pile, card));
            scheduler.tweenAlong(card.root, [from, from, above, to, to], anyTurn(), ON_PILE, duration, Ease.outCubic);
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
                guiModel.services.extraCards.putBackCard(card);
                continue;
            }
            card.hash = core.Card.BLANK;
            pile.cards.Remove(card);
            stock.cards.Add(card);
            carry(card, stock);
            Vector3 from = card.root.localPosition;
            Vector3 to = inStock(stock);
            scheduler.tweenAlong(card.root, [from, from, new(from.X / 3, -15, from.Z / 3), to, to], Quaternion.Identity, IN_HAND,
                duration, Ease.inCubic);
        }
        layPile(duration);
    }, delay);

    private void soundOnLanding(GuiCardBox pile, string sound, float duration) =>
        Tweens.delayedCall(duration * LANDED, () => audioManager.playSound(pile, sound), pile.root);

    private void flyToHand(GuiCard card, GuiCardBox hand, int seat, float duration, string sound)
    {
        if (!hand.cards.Contains(card))
        {
            return;
        }
        audioManager.playSound(guiModel.dealCards(), sound);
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

    private void layHand(GuiCardBox hand, int seat, float duration, List<GuiCard> except)
    {
        foreach (GuiCard card in hand.cards.Except(except).Except(arriving))
        {
            scheduler.tweenTo(card.root, poseInHand(hand, card, seat), duration);
            card.root.localScale = IN_HAND;
        }
    }

    private void layPile(float duration)
    {
        GuiCardBox pile = guiModel.bottomCards();
        foreach (GuiCard card in pile.cards)
        {
            scheduler.track(Tweens.moveLocal(card.root, onPile(pile, card), duration));
        }
    }

    private Pose poseInHand(GuiCardBox hand, GuiCard card, int seat) => guiModel.fanOf(seat).poseOf(
        [.. hand.cards.Select(each => each.disabled)], hand.cards.IndexOf(card));
}
