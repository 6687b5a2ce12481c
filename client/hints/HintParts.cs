using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>The hints and the tutorial; each game adds its own to them.</summary>
public static class HintParts
{
    public static void addTo(IServiceCollection services) => services
        .part<AssistantUsage>()
        .part<UserJourney>()
        .part<AssistantServices>()
        .part<HintPanel>()
        .part<TableHand>()
        .part<BuiltInAssistants>()
        .AddSingleton(client => new AssistantRepo(
            [.. client.GetRequiredService<BuiltInAssistants>().all(), .. client.GetServices<Assistant>()]))
        .part<GameTutorial>()
        .part<Tutorial>();
}
