using System.Numerics;
using engine;
using spades;

namespace client;

/// <summary>Each card of a trick lies before the seat that played it; who leads the trick is seen at once.</summary>
public class SpadesCardAnimations(SpadesGuiModel table, AnimationScheduler scheduler) : CardAnimations(table, scheduler)
{
    private const float FROM_MIDDLE = 6;
    private const int LEAST_TURN = -97;
    private const int MOST_TURN = -83;
    private const float MARK_HEIGHT = 10;
    private const float MARK_LOWEST = 1;
    private const float MARK_STAYS_SECONDS = 0.5f;
    private const float GLASS_SECONDS = 2;

    /// <summary>Of a card that lies there already: the newest is the first.</summary>
    protected override float angleInBottomBox(GuiCard card, GuiCardBox bottomBox)
    {
        int back = 1 + bottomBox.cards.IndexOf(card);
        return table.getPlayerAngle((table.clientModel.status!.playerOnTurn + SpadesModelConfig.SEATS - back) % SpadesModelConfig.SEATS);
    }

    protected override Vector3 cardInBottomBoxPosition(GuiCard card, GuiCardBox bottomBox, float angle) =>
        Vector3.Transform(new Vector3(FROM_MIDDLE / SpadesGuiModel.TRICK_SCALE, 0, 0), Euler.about(Vector3.UnitY, angle))
            + base.cardInBottomBoxPosition(card, bottomBox, angle);

    protected override Quaternion cardInBottomBoxRotation(GuiCard card, GuiCardBox bottomBox, float angle) =>
        Euler.about(Vector3.UnitY, angle + Random.Shared.Next(LEAST_TURN, MOST_TURN + 1));

    /// <summary>Outlines the card that takes the trick as it is now.</summary>
    public void outlineStrongestCard(float delay) => scheduler.scheduleAction(() =>
    {
        List<GuiCard> trick = table.bottomCards().cards;
        string? strongest = SpadesClientModelUtil.findStrongestInBottomBox(
            [.. trick.Select(card => card.hash).Reverse()], (SpadesStatus)table.clientModel.status!);
        foreach (GuiCard card in trick)
        {
            card.outlined = false;
            if (card.hash == strongest)
            {
                card.outlineIn(SpadesGuiModel.WINNING);
            }
        }
    }, delay);

    /// <summary>The sign of the broken spades flies from a seat to the middle.</summary>
    public void dropBreakTheSpades(int place, float duration, float delay) => scheduler.scheduleAction(() =>
    {
        SceneObject mark = table.brokenSpades;
        Tweens.cancel(mark);
        mark.setActive(true);
        Vector3 hand = table.isOwnSeat(place)
            ? table.table.toLocal(table.playerCards(place).root.position)
            : table.playerCards(place).root.localPosition;
        mark.localPosition = hand + new Vector3(0, MARK_HEIGHT, 0);
        mark.localRotation = Euler.about(Vector3.UnitY, table.getPlayerAngle(place) + 90);
        scheduler.track(Tweens.moveLocal(mark, aboveMiddle(table), duration)).ease(Ease.inOutSine)
            .onComplete(() => Tweens.delayedCall(MARK_STAYS_SECONDS, () => mark.setActive(false), mark));
    }, delay);

    /// <summary>Where the sign of the broken spades comes to rest.</summary>
    public static Vector3 aboveMiddle(GuiModel table) => table.bottomCards().root.localPosition + new Vector3(0, MARK_LOWEST, 0);

    public void displayBrokenGlass(float delay) => scheduler.scheduleAction(() =>
    {
        SceneObject glass = table.brokenGlass;
        Tweens.cancel(glass);
        glass.setActive(true);
        Tweens.delayedCall(GLASS_SECONDS, () => glass.setActive(false), glass);
    }, delay);
}
