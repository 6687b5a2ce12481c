/*
 * Registers the settings menus and the classes they take in their constructors with the service
 * container.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

public static class SettingsParts
{
    public static void addTo(IServiceCollection services) => services
        .part<CoreSettingsItems>()
        .part<RuleSwitches>()
        .part<SettingsMenu>()
        .part<ChangeLanguageMenu>()
        .part<DeleteAccountMenu>();
}
