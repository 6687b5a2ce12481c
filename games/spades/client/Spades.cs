/*
 * Makes Spades known to the client: its rules and config, the quick games on offer, the sample
 * table, and the services that a table needs. addTo registers the parts of a table first, then one
 * hint assistant and one objective calculator for each row of their lists.
 */
using Microsoft.Extensions.DependencyInjection;
using spades;

namespace client;

public class Spades() : PlayableGame(new SpadesRules(), new SpadesGameConfig())
{
    /// <summary>
    /// Both use the same model config type; only additionalInfo tells the solo game from the team
    /// game, and sampleTable checks the same value.
    /// </summary>
    public override QuickGame[] quickGames { get; } =
    [
        new(new SpadesModelConfig(), "common.team"),
        new(new SpadesModelConfig(), "common.solo", additionalInfo: SpadesModelConfig.SOLO),
    ];

    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) =>
        SpadesSampleTable.create(ownCards, isSolo: game.additionalInfo == SpadesModelConfig.SOLO);

    public override void addTo(IServiceCollection services)
    {
        services.addTables<SpadesClientModel, SpadesMoveGuiProcessor, SpadesClientMoveProcessor>(SpadesModelConfig.TYPE)
            .part<SpadesGraphicsManager>()
            .part<SpadesClientModelUtil>()
            .part<SeenHands>()
            .part<SpadesSettingsStorage>()
            .part<SpadesSettingsItems>()
            .part<SpadesScoreMenu>()
            .part<SpadesMovesSubProcedure>()
            .part<SpadesBidInGameMenu>()
            .part<SpadesItemsSubMenu>()
            .part<SpadesLastHandMenu>()
            .part<SpadesInGameMenu>()
            .part<SpadesGuiTutorial>()
            .part<SpadesTurn>()
            .part<DropCardAssistant>()
            .addTournaments(TournamentTable.ALWAYS_THE_SAME, [.. SpadesTournaments.ALL.Select(tournament => (tournament.type, tournament.icon))]);
        foreach (SpadesObjectiveAssistant.Help help in SpadesObjectiveAssistant.ALL)
        {
            // The help is passed by hand and the other constructor arguments come from the
            // container. Repeated registrations of Assistant add up, so all of them can be had as
            // a collection.
            services.AddSingleton<Assistant>(client => ActivatorUtilities.CreateInstance<SpadesObjectiveAssistant>(client, help));
        }
        foreach (SpadesObjectiveCalculator.Row objective in SpadesObjectiveCalculator.ALL)
        {
            services.AddSingleton<LocalObjectiveCalculator>(new SpadesObjectiveCalculator(objective));
        }
    }
}
