namespace client;

/// <summary>Whether pets sit at the tables; in the settings and where a pet is chosen.</summary>
public class AnimalsSettingsMenuItem(CoreSettingsStorage coreSettings, InQueue inQueue, Action? changed = null)
    : ToggleItem("animals", "settings.animals", () => coreSettings.animalsEnabled, enabled =>
    {
        coreSettings.animalsEnabled = enabled;
        inQueue.post(new AnimalsEnabledLocalMessage { enabled = enabled });
        changed?.Invoke();
    });
