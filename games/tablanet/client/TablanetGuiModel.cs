using System.Numerics;
using core;
using tablanet;

namespace client;

/// <summary>A table for two, or for four in two teams: open cards in the middle, the stock and both teams' piles at its edge.</summary>
public class TablanetGuiModel : GuiModel
{
    private const float OPEN_HEIGHT = 0.1f;
    private const float EDGE = 28;

    /// <summary>Partners sit opposite each other.</summary>
    private static readonly float[] PLAYER_ANGLES = [0, 180, 90, -90];

    private static readonly float[] PILE_ANGLES = [45, 135];

    public TablanetGuiModel(ClientModel clientModel, GameGraphicsManager graphics, GuiProcessorHelper services)
        : base(clientModel, graphics, services)
    {
        addBox(new GuiCardBox(CardBox.BOTTOM_CARDS));
        bottomCards().root.localPosition = new Vector3(0, OPEN_HEIGHT, 0);
        addPile(CardBox.DEAL_CARDS, STOCK_ANGLE, EDGE);
        for (int team = 0; team < TablanetModelResult.TEAMS; team++)
        {
            addPile(CardBox.TAKEN_CARDS + team, PILE_ANGLES[team], EDGE);
        }
        for (int seat = 0; seat < PLAYER_ANGLES.Length; seat++)
        {
            addHand(seat);
        }
    }

    public override float defaultCameraAngle => 35;

    public override float getPlayerAngle(int place) => PLAYER_ANGLES[Math.Max(0, place)];
}
