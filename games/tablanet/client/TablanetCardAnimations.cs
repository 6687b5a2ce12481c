using System.Numerics;
using engine;

namespace client;

/// <summary>Open cards lie wherever there is room, and stay there. What is taken is held up to the player before it goes.</summary>
public class TablanetCardAnimations(GuiModel guiModel, AnimationScheduler scheduler) : CardAnimations(guiModel, scheduler)
{
    /// <summary>The indexes of cards that lie so far from each other can be read.</summary>
    public const float APART = 7;

    private const int INNER_RADIUS = 20;
    private const int TRIES = 20;
    private const int DEGREES_BETWEEN_TRIES = 10;
    private const int HALF_TURN = 180;

    private const float HELD_HEIGHT = 10;
    private const float BETWEEN_HELD = 3;
    private const float BETWEEN_GROUPS = 5;

    private readonly Dictionary<GuiCard, Pose> spots = [];

    protected override Vector3 cardInBottomBoxPosition(GuiCard card, GuiCardBox bottomBox, float angle) =>
        base.cardInBottomBoxPosition(card, bottomBox, angle) + spotOf(card, bottomBox).position;

    protected override Quaternion cardInBottomBoxRotation(GuiCard card, GuiCardBox bottomBox, float angle) => spotOf(card, bottomBox).rotation;

    /// <summary>A place in the middle that is far enough from the others; by chance when there is none.</summary>
    public static Vector3 freeSpot(IReadOnlyCollection<Vector3> others)
    {
        IEnumerable<Vector3> near = Enumerable.Range(0, TRIES).Select(_ => chance(INNER_RADIUS / 2f));
        IEnumerable<Vector3> rings =
            from radius in Enumerable.Range(1, INNER_RADIUS + 1)
            from degrees in Enumerable.Range(0, 2 * HALF_TURN / DEGREES_BETWEEN_TRIES)
            select Vector3.Transform(new Vector3(0, 0, radius), Euler.about(Vector3.UnitY, degrees * DEGREES_BETWEEN_TRIES));
        return near.Concat(rings).Where(spot => others.All(other => Vector3.Distance(spot, other) >= APART))
            .Append(chance(INNER_RADIUS)).First();
    }

    /// <summary>Holds the groups and the card that takes them up to the player, side by side; then all go to the pile.</summary>
    public void takeCards(GuiCard takingCard, List<GuiCard[]> groups, GuiCardBox hand, GuiCardBox pile, float upSeconds, float heldSeconds, float pileSeconds)
    {
        GuiCard[] all = [.. groups.SelectMany(group => group), takingCard];
        scheduler.scheduleAction(() =>
        {
            hand.cards.Remove(takingCard);
            guiModel.bottomCards().cards.Insert(0, takingCard);
            float aside = -groups.Sum(group => BETWEEN_HELD * group.Length + BETWEEN_GROUPS) / 2;
            int held = 0;
            foreach (GuiCard[] group in groups.Append([takingCard]))
            {
                foreach (GuiCard card in group)
                {
                    holdUp(card, aside, held++, upSeconds);
                    aside += BETWEEN_HELD;
                }
                aside += BETWEEN_GROUPS;
            }
        }, 0);
        takeTrick(pile, pileSeconds, upSeconds + heldSeconds, null, all);
    }

    private void holdUp(GuiCard card, float aside, int order, float seconds)
    {
        carry(card, guiModel.bottomCards());
        // a card that lies before the player has its top away from him and its right side at -x
        Pose held = Pose.ORIGIN.move(0, HELD_HEIGHT, 0)
            .turn(Vector3.UnitY, guiModel.getPlayerAngle(guiModel.clientModel.ownSeatOnPlace()) + 90)
            .turn(Vector3.UnitX, 90 - guiModel.defaultCameraAngle)
            .move(-aside, HandFan.CARD_THICKNESS * order, 0);
        Vector3 from = card.root.localPosition;
        scheduler.tweenAlong(card.root, [from, from, held.position, held.position], held.rotation, inBottomBox, seconds, Ease.outCubic);
    }

    private Pose spotOf(GuiCard card, GuiCardBox bottomBox)
    {
        foreach (GuiCard gone in spots.Keys.Except(bottomBox.cards).ToArray())
        {
            spots.Remove(gone);
        }
        if (!spots.TryGetValue(card, out Pose spot))
        {
            spot = new Pose(freeSpot([.. spots.Values.Select(other => other.position)]), Euler.about(Vector3.UnitY, Random.Shared.Next(HALF_TURN)));
            spots[card] = spot;
        }
        return spot;
    }

    private static Vector3 chance(float radius) =>
        new((Random.Shared.NextSingle() * 2 - 1) * radius, 0, (Random.Shared.NextSingle() * 2 - 1) * radius);
}
