using engine;

namespace client;

/// <summary>At a table: how long that for which it is played still lasts. Only the last minutes count.</summary>
/// <param name="visibleMs">So long before the end it appears.</param>
/// <param name="over">Key of what it says from the end on; without one it disappears.</param>
public class EndsInSection(SceneObject menu, long visibleMs, string? over = null)
{
    private readonly SceneObject section = EngineUtil.findObject(menu, "ends_in");

    public void localize() => section.setText("ends_in_text", Loc.t("tournaments.ends_in"));

    public void show(long left)
    {
        section.setActive(left < visibleMs && (left > 0 || over != null));
        EngineUtil.findObject(section, "ends_in_text").setActive(left > 0);
        section.setText("time", left <= 0 && over != null ? Loc.t(over) : RemainingTime.text(left));
    }
}
