using Microsoft.Extensions.DependencyInjection;
using septica;

namespace client;

public class Septica() : PlayableGame(new SepticaRules(), new SepticaGameConfig())
{
    public override QuickGame[] quickGames { get; } = [new(new SepticaModelConfig(), "multiplayer_menu.create_septica")];

    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) => SepticaSampleTable.create(ownCards);

    public override void addTo(IServiceCollection services)
    {
        services.addTables<SepticaMoveGuiProcessor, SepticaClientMoveProcessor>(SepticaModelConfig.TYPE)
            .AddSingleton<GameGraphicsManager, SepticaGraphicsManager>()
            .AddSingleton<ClientModelUtil, SepticaClientModelUtil>()
            .AddSingleton<SepticaSettingsStorage>()
            .AddSingleton<GameTypeSettingsStorage>(client => client.GetRequiredService<SepticaSettingsStorage>())
            .AddSingleton<GameSettingsItems, SepticaSettingsItems>()
            .AddSingleton<GameScoreMenu, PillarsScoreMenu>()
            .AddSingleton<GameMovesSubProcedure, SepticaMovesSubProcedure>()
            .AddSingleton<GameTypeInGameMenu, SepticaInGameMenu>()
            .AddSingleton<OwnTurn, SepticaTurn>()
            .AddSingleton<Assistant, DropCardAssistant>()
            .addTournaments(
                TournamentTable.ALWAYS_THE_SAME, (700, "collect_points"), (701, "win_single_match"), (702, "septica_draw"), (703, "avoid_points"),
                (704, "septica_win_hands"));
        foreach (SepticaObjectiveCalculator.Row objective in SepticaObjectiveCalculator.ALL)
        {
            services.AddSingleton<LocalObjectiveCalculator>(new SepticaObjectiveCalculator(objective));
        }
    }
}
