using engine;

namespace client;

public class SliderItem(string name, string textKey, Func<float> read, Action<float> write) : SettingsItem(name, textKey, "slider")
{
    private Slider slider = null!;

    protected override void bind()
    {
        slider = find("slider").get<Slider>()!;
        slider.changed.add(write);
    }

    public override void refresh() => slider.value = read();
}
