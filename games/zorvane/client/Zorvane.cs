/*
 * Introduces Zorvane to the client: it hands rules and configuration to PlayableGame, supplies the
 * samples and registers the services that run a table. The base class is given both objects once,
 * when the game is created.
 */
using core;
using Microsoft.Extensions.DependencyInjection;
using zorvane;

namespace client;

/// <summary>The card puzzle. It is played along a road of levels only.</summary>
public class Zorvane() : PlayableGame(new ZorvaneRules(), new ZorvaneGameConfig())
{
    public override QuickGame[] quickGames { get; } = [];

    /// <summary>
    /// The arguments are not used; the sample is the same for any game, seats and cards.
    /// </summary>
    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) => ZorvaneSampleTable.create();

    /// <summary>
    /// The braces add to the collections which the message already has, one entry per side in the
    /// same order.
    /// </summary>
    public override DuelMsg sampleDuel(int duelId) =>
        new ZorvaneDuelUpdateMsg { duelId = duelId, targetPoints = 3, leader = 1, completed = { 1, 2 }, numCardsOnTable = { 14, 25 } };

    /// <summary>
    /// The duel menu is registered once as itself, and the two other services fetch that one, so
    /// all three share its state; naming the class again would make separate ones. Both assistants
    /// stay available when all are asked for, in this order.
    /// </summary>
    public override void addTo(IServiceCollection services) => services
        .addTables<ZorvaneClientModel, ZorvaneMoveGuiProcessor, ZorvaneClientMoveProcessor>(ZorvaneModelConfig.TYPE)
        .AddSingleton<GameGraphicsManager, ZorvaneGraphicsManager>()
        .AddSingleton<ClientModelUtil, ZorvaneClientModelUtil>()
        .AddSingleton<GameTypeSettingsStorage, ZorvaneSettingsStorage>()
        .AddSingleton<GameScoreMenu, PillarsScoreMenu>()
        .AddSingleton<GameMovesSubProcedure, ZorvaneMovesSubProcedure>()
        .AddSingleton<GameTypeInGameMenu, ZorvaneInGameMenu>()
        .AddSingleton<ZorvaneDuelStatusInGameMenu>()
        .AddSingleton<MissionStatusMenu>(client => client.GetRequiredService<ZorvaneDuelStatusInGameMenu>())
        .AddSingleton<DuelWatcher>(client => client.GetRequiredService<ZorvaneDuelStatusInGameMenu>())
        .AddSingleton<LocalObjectiveCalculator, DefaultZorvaneCalculator>()
        .AddSingleton<Assistant, ZorvaneMagicMoveAssistant>()
        .AddSingleton<Assistant, ZorvaneDropCardAssistant>();
}
