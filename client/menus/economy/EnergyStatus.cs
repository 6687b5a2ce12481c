using engine;

namespace client;

/// <summary>The ring that shows how much energy is left; a press offers more.</summary>
public class EnergyStatus(EnergyManager energyManager, InQueue inQueue)
{
    private Label percent = null!;
    private Image circleFull = null!;

    public void initialize(SceneObject menu)
    {
        SceneObject holder = EngineUtil.findObject(menu, "energy_status");
        percent = EngineUtil.findObject(holder, "percent").get<Label>()!;
        circleFull = EngineUtil.findObject(holder, "circle_full").get<Image>()!;
        EngineUtil.playSoundOnButtonClick(holder);
        holder.get<Button>()!.clicked.add(() => inQueue.post(GameMovesProcedureMessage.watchRewardAd("energy", "energy")));
        energyManager.changed.add(energyChanged);
        energyChanged();
    }

    private void energyChanged()
    {
        float energy = energyManager.energy();
        float share = energy / EnergyManager.FULL;
        percent.text = $"{(int)energy}%";
        circleFull.fillAmount = share;
        // from green over yellow to red
        circleFull.color = new Color(Math.Min(1, 2 * (1 - share)), Math.Min(1, 2 * share), 0);
    }
}
