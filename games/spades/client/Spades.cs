using Microsoft.Extensions.DependencyInjection;
using spades;

namespace client;

public class Spades() : PlayableGame(new SpadesRules(), new SpadesGameConfig())
{
    public override QuickGame[] quickGames { get; } =
    [
        new(new SpadesModelConfig(), "common.team", isForTeams: true),
        new(new SpadesModelConfig(), "common.solo", additionalInfo: SpadesModelConfig.SOLO),
    ];

    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) =>
        SpadesSampleTable.create(ownCards, isSolo: game.additionalInfo == SpadesModelConfig.SOLO);

    public override void addTo(IServiceCollection services)
    {
        services.addTables<SpadesClientModel, SpadesMoveGuiProcessor, SpadesClientMoveProcessor>(SpadesModelConfig.TYPE)
            .AddSingleton<GameGraphicsManager, SpadesGraphicsManager>()
            .AddSingleton<ClientModelUtil, SpadesClientModelUtil>()
            .AddSingleton<SpadesSettingsStorage>()
            .AddSingleton<GameTypeSettingsStorage>(client => client.GetRequiredService<SpadesSettingsStorage>())
            .AddSingleton<GameSettingsItems, SpadesSettingsItems>()
            .AddSingleton<GameScoreMenu, SpadesScoreMenu>()
            .AddSingleton<GameMovesSubProcedure, SpadesMovesSubProcedure>()
            .AddSingleton<SpadesBidInGameMenu>()
            .AddSingleton<SpadesItemsSubMenu>()
            .AddSingleton<SpadesLastHandMenu>()
            .AddSingleton<GameTypeInGameMenu, SpadesInGameMenu>()
            .AddSingleton<GuiTutorial, SpadesGuiTutorial>()
            .AddSingleton<SpadesTurn>()
            .AddSingleton<OwnTurn>(client => client.GetRequiredService<SpadesTurn>())
            .AddSingleton<Assistant, DropCardAssistant>()
            .addTournaments(TournamentTable.ALWAYS_THE_SAME, [.. SpadesTournaments.ALL.Select(tournament => (tournament.type, tournament.icon))]);
        foreach (SpadesObjectiveAssistant.Help help in SpadesObjectiveAssistant.ALL)
        {
            services.AddSingleton<Assistant>(client => ActivatorUtilities.CreateInstance<SpadesObjectiveAssistant>(client, help));
        }
        foreach (SpadesObjectiveCalculator.Row objective in SpadesObjectiveCalculator.ALL)
        {
            services.AddSingleton<LocalObjectiveCalculator>(new SpadesObjectiveCalculator(objective));
        }
    }
}
