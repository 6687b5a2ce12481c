/*
 * Draws the energy as a percentage and a coloured ring, and asks for a rewarded advertisement when
 * the ring is pressed. initialize has to come first: it finds the parts in the menu, then
 * subscribes to the manager's changes, which redraw both.
 */
using engine;

namespace client;

/// <summary>The ring that shows how much energy is left; a press offers more.</summary>
public class EnergyStatus(EnergyManager energyManager, InQueue inQueue)
{
    private static readonly Color EMPTY = Color.parse("#FF5A4A");
    private static readonly Color HALF = Color.parse("#FFD23C");
    private static readonly Color FULL = Color.parse("#6BE05A");

    private Label percent = null!;
    private Image circleFull = null!;

    public void initialize(SceneObject menu)
    {
        SceneObject holder = EngineUtil.findObject(menu, "energy_status");
        percent = EngineUtil.findObject(holder, "percent").get<Label>()!;
        circleFull = EngineUtil.findObject(holder, "circle_full").get<Image>()!;
        EngineUtil.onClick(holder, () => inQueue.post(GameMovesProcedureMessage.watchRewardAd("energy", "energy")));
        energyManager.changed.add(energyChanged);
        // Drawn once by hand, as the subscription only helps from the next change on.
        energyChanged();
    }

    private void energyChanged()
    {
        float energy = energyManager.energy();
        float share = energy / EnergyManager.FULL;
        // The cast cuts off the fraction, so 79.9 is shown as 79%.
        percent.text = $"{(int)energy}%";
        circleFull.fillAmount = share;
        // Each half of the range is stretched to 0 to 1: a share of 0.25 lies midway between EMPTY
        // and HALF, 0.75 midway between HALF and FULL.
        circleFull.color = share < 0.5f ? Color.mix(EMPTY, HALF, 2 * share) : Color.mix(HALF, FULL, 2 * share - 1);
    }
}
