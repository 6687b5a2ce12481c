using System.Numerics;
using core;
using septica;

namespace client;

/// <summary>The table of two: the trick in a row between them, what each has taken beside his plate.</summary>
public class SepticaGuiModel : GuiModel
{
    private const float TRICK_HEIGHT = 0.1f;
    private const float TRICK_SCALE = 1.3f;
    private const float STOCK_DISTANCE = 28;
    private const float TAKEN_SCALE = 1.5f;

    // nearer to the plate the own hand would hide them
    private const float TAKEN_ASIDE = -20;
    private const float TAKEN_AHEAD = 9;

    private const float OPPOSITE = 180;

    public SepticaGuiModel(ClientModel clientModel, GameGraphicsManager graphics, GuiProcessorHelper services)
        : base(clientModel, graphics, services)
    {
        addPile(CardBox.DEAL_CARDS, STOCK_ANGLE, STOCK_DISTANCE);
        addBox(new GuiCardBox(CardBox.BOTTOM_CARDS));
        for (int seat = 0; seat < SepticaStatus.SEATS; seat++)
        {
            addHand(seat);
            addTakenCards(seat, TAKEN_ASIDE, TAKEN_AHEAD, TAKEN_SCALE);
        }
        bottomCards().root.localPosition = new Vector3(0, TRICK_HEIGHT, 0);
        bottomCards().root.localScale = new Vector3(TRICK_SCALE);
    }

    public override float defaultCameraAngle => 40;
    public override string surfaceMaterial => "table/surface/surfaceMaterialSeptica";

    public override float getPlayerAngle(int place) => place == 0 ? 0 : OPPOSITE;
}
