using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>What starts the client and shows its menus.</summary>
public static class StartupParts
{
    public static void addTo(IServiceCollection services) => services
        .part<MenuManager>()
        .part<TermsOfServiceManager>()
        .part<DeepLinks>()
        .part<StartupFlow>()
        .part<ClientLoopers>()
        .part<Client>();
}
