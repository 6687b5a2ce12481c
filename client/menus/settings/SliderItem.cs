using engine;

namespace client;

public class SliderItem(string row, string textKey, Func<float> read, Action<float> write) : SettingsItem(row, textKey)
{
    private Slider slider = null!;

    protected override void bind()
    {
        slider = find("slider").get<Slider>()!;
        slider.changed.add(write);
    }

    public override void refresh() => slider.value = read();
}
