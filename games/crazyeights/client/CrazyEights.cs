/*
 * Plugs the solo and the team game into the client: it hands their rules and configuration to the
 * base class, offers a quick game and a sample table for each, and registers the services they
 * need. Both game types share one set of registrations. Assistants, objective calculators and
 * in-game menus are registered once per table entry or game type, so a new entry in those tables
 * gets its service without a change here.
 */
using crazy2vs2;
using crazyeights;
using Microsoft.Extensions.DependencyInjection;

namespace client;

public class CrazyEights() : PlayableGame(new CrazyEightsRules(), new CrazyEightsGameConfig())
{
    public override QuickGame[] quickGames { get; } =
        [new(new CrazyEightsModelConfig(), "common.solo"), new(new Crazy2vs2ModelConfig(), "common.team", isForTeams: true)];

    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) =>
        CrazyEightsSampleTable.create(game.gameType, seats, ownCards);

    /// <summary>
    /// Several registrations of one service type, such as Assistant, stand side by side in the
    /// container; who asks for all of them gets them in the order of registration.
    /// </summary>
    public override void addTo(IServiceCollection services)
    {
        services.addTables<CrazyEightsMoveGuiProcessor, CrazyEightsClientMoveProcessor>(CrazyEightsModelConfig.TYPE, Crazy2vs2ModelConfig.TYPE)
            .AddSingleton<CrazyEightsGraphicsManager>()
            .AddSingleton<GameGraphicsManager>(client => client.GetRequiredService<CrazyEightsGraphicsManager>())
            .AddSingleton<ClientModelUtil, CrazyEightsClientModelUtil>()
            .AddTransient<CrazyEightsItemsSubMenu>()
            .AddSingleton<CrazyEightsSettingsStorage>()
            .AddSingleton<GameTypeSettingsStorage>(client => client.GetRequiredService<CrazyEightsSettingsStorage>())
            .AddSingleton<GameSettingsItems, CrazyEightsSettingsItems>()
            .AddSingleton<GameScoreMenu, PillarsScoreMenu>()
            .AddSingleton<GameTipsManager, CrazyEightsTipsManager>()
            .AddSingleton<GameMovesSubProcedure, CrazyEightsMovesSubProcedure>()
            .AddSingleton<CrazyEightsTurn>()
            .AddSingleton<OwnTurn>(client => client.GetRequiredService<CrazyEightsTurn>())
            .AddSingleton<Assistant, DropCardAssistant>()
            .AddSingleton<Assistant, CrazyEightsDrawCardAssistant>()
            .addTournaments(TournamentTable.PLAYERS, (300, "win_single_match"), (301, "collect_points"), (302, "skip"), (303, "change_color"))
            .addTournaments(
                TournamentTable.TEAMS, (400, "win_2vs2_match"), (401, "team_collect_points"), (402, "team_skip"), (403, "team_change_color"));
        foreach (CrazyEightsTimedItemAssistant.Help help in CrazyEightsTimedItemAssistant.ALL)
        {
            // The help entry is not in the container, so it is passed by hand while the container
            // supplies the other constructor arguments. Each pass of the loop captures its own
            // entry.
            services.AddSingleton<Assistant>(client => ActivatorUtilities.CreateInstance<CrazyEightsTimedItemAssistant>(client, help));
        }
        foreach (CrazyEightsObjectiveAssistant.Help help in CrazyEightsObjectiveAssistant.ALL)
        {
            services.AddSingleton<Assistant>(client => ActivatorUtilities.CreateInstance<CrazyEightsObjectiveAssistant>(client, help));
        }
        foreach (CrazyEightsObjective objective in CrazyEightsObjective.CRAZY_EIGHTS)
        {
            // The same calculator class serves both lists; only the flag tells the solo objectives
            // from those for teams.
            services.AddSingleton<LocalObjectiveCalculator>(new CrazyEightsObjectiveCalculator(objective, isForTeams: false));
        }
        foreach (CrazyEightsObjective objective in CrazyEightsObjective.CRAZY_2VS2)
        {
            services.AddSingleton<LocalObjectiveCalculator>(new CrazyEightsObjectiveCalculator(objective, isForTeams: true));
        }
        foreach (string gameType in edition.supportedGameTypes)
        {
            services.AddSingleton<GameTypeInGameMenu>(client => ActivatorUtilities.CreateInstance<CrazyEightsInGameMenu>(client, gameType));
        }
    }
}
