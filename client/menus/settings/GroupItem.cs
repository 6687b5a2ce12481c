namespace client;

/// <summary>Several switches under one heading.</summary>
public class GroupItem(string name, string textKey, ToggleItem[] parts) : SettingsItem(name, textKey, "group")
{
    public override void localize()
    {
        base.localize();
        Array.ForEach(parts, part => part.localize());
    }

    public override void refresh() => Array.ForEach(parts, part => part.refresh());

    protected override void bind() => Array.ForEach(parts, part => part.initialize(root));
}
