namespace client;

/// <summary>The rules of the player's own tables.</summary>
public class SpadesSettingsItems : GameSettingsItems;
