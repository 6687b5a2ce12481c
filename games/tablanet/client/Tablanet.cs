using Microsoft.Extensions.DependencyInjection;
using tablanet;

namespace client;

/// <summary>Its tables can be watched; the player has no way to play a card.</summary>
public class Tablanet() : KnownGame(new TablanetRules())
{
    public override QuickGame[] quickGames { get; } = [new(new TablanetModelConfig(), "common.solo")];

    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) => TablanetSampleTable.create(seats, ownCards);

    public override void addTo(IServiceCollection services) =>
        services.addTables<TablanetMoveGuiProcessor, TablanetClientMoveProcessor>(TablanetModelConfig.TYPE);
}
