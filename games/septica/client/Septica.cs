/*
 * Registers Septica as a playable game of the client. It names the rules and the config, offers
 * one quick game and a sample table, and addTo puts the game's parts into the service collection:
 * move handling, graphics, settings, menus, hints, tournaments and mission objectives.
 */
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
            .part<SepticaGraphicsManager>()
            .part<SepticaClientModelUtil>()
            .part<SepticaSettingsStorage>()
            .part<SepticaSettingsItems>()
            .part<PillarsScoreMenu>()
            .part<SepticaMovesSubProcedure>()
            .part<SepticaInGameMenu>()
            .part<SepticaTurn>()
            .part<DropCardAssistant>()
            .part<SepticaCutAssistant>()
            .part<SepticaStayAssistant>()
            .addTournaments(
                TournamentTable.ALWAYS_THE_SAME, (700, "collect_points"), (701, "win_single_match"), (702, "septica_draw"), (703, "avoid_points"),
                (704, "septica_win_hands"));
        // Each row becomes a calculator of its own under the common base type, so that they can be
        // resolved together. They are created by hand because a row is not a service that the
        // container could supply.
        foreach (SepticaObjectiveCalculator.Row objective in SepticaObjectiveCalculator.ALL)
        {
            services.AddSingleton<LocalObjectiveCalculator>(new SepticaObjectiveCalculator(objective));
        }
    }
}
