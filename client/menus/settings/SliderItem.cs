/*
 * Ties a slider to a value kept elsewhere: moving it passes the number to write, update reads it
 * back.
 */
using engine;

namespace client;

public class SliderItem(string name, string textKey, Func<float> read, Action<float> write) : SettingsMenuItem(name, textKey, "slider")
{
    private Slider slider = null!;

    protected override void initializeOnce()
    {
        slider = find("slider").get<Slider>()!;
        slider.changed.add(write);
    }

    public override void update() => slider.value = read();
}
