using core;
using Microsoft.Extensions.DependencyInjection;
using zorvane;

namespace client;

/// <summary>The card puzzle. It is played along a road of levels only.</summary>
public class Zorvane() : PlayableGame(new ZorvaneRules(), new ZorvaneGameConfig())
{
    public override QuickGame[] quickGames { get; } = [];

    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) => ZorvaneSampleTable.create();

    public override DuelMsg sampleDuel(int duelId) =>
        new ZorvaneDuelUpdateMsg { duelId = duelId, targetPoints = 3, leader = 1, completed = { 1, 2 }, numCardsOnTable = { 14, 25 } };

    public override void addTo(IServiceCollection services) => services
        .addTables<ZorvaneClientModel, ZorvaneMoveGuiProcessor, ZorvaneClientMoveProcessor>(ZorvaneModelConfig.TYPE)
        .part<ZorvaneGraphicsManager>()
        .part<ZorvaneClientModelUtil>()
        .part<ZorvaneSettingsStorage>()
        .part<PillarsScoreMenu>()
        .part<ZorvaneMovesSubProcedure>()
        .part<ZorvaneInGameMenu>()
        .part<ZorvaneDuelStatusInGameMenu>()
        .part<DefaultZorvaneCalculator>()
        .part<ZorvaneMagicMoveAssistant>()
        .part<ZorvaneDropCardAssistant>();
}
