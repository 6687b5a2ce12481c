/*
 * Passes localize, update and initialization on to each of its switches, which are set up below
 * the group's own root and not as separate rows.
 */
namespace client;

/// <summary>Several switches under one heading.</summary>
public class GroupItem(string name, string textKey, ToggleItem[] parts) : SettingsMenuItem(name, textKey, "group")
{
    public override void localize()
    {
        base.localize();
        Array.ForEach(parts, part => part.localize());
    }

    public override void update() => Array.ForEach(parts, part => part.update());

    protected override void initializeOnce() => Array.ForEach(parts, part => part.initialize(root));
}
