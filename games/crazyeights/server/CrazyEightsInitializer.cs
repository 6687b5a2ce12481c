/*
 * Registers what both games add to the shared pools: serializers for their messages, and
 * processors and creators for their missions. The public registerMissions runs the private one
 * once per game, with that game's type and its own list of objectives.
 */
using core;
using crazy2vs2;

namespace crazyeights;

/// <summary>The types by which both games travel; registered once on each side.</summary>
public static class CrazyEightsInitializer
{
    public static void registerMessages(SerializersPool pool) => pool.registerAll(
        new CrazyEightsMoveSerializer(pool),
        new CrazyEightsDropCardMoveSerializer(pool),
        new CrazyEightsDrawCardMoveSerializer(pool),
        new CrazyEightsPassMoveSerializer(pool),
        new CrazyEightsFirstCardMoveSerializer(pool),
        new CrazyEightsStatusSerializer(pool),
        new CrazyEightsModelResultSerializer(pool),
        new CrazyEightsResultMessageSerializer(pool),
        new CrazyEightsDrawSerializer(pool),
        new CrazyEightsSettingsSerializer(pool),
        new Crazy2vs2StatusSerializer(pool),
        new Crazy2vs2ModelResultSerializer(pool));

    /// <summary>What missions of both games ask for; registered on the server alone.</summary>
    public static void registerMissions(MissionObjectiveProcessorPool pool, MissionsFactory factory)
    {
        registerMissions(pool, factory, CrazyEightsModelConfig.TYPE, CrazyEightsObjective.CRAZY_EIGHTS);
        registerMissions(pool, factory, Crazy2vs2ModelConfig.TYPE, CrazyEightsObjective.CRAZY_2VS2);
    }

    private static void registerMissions(
        MissionObjectiveProcessorPool pool, MissionsFactory factory, string gameType, CrazyEightsObjective[] objectives)
    {
        foreach (CrazyEightsObjective objective in objectives)
        {
            // The exact number of colour changes has a processor of its own; the other kinds share
            // one that gets the objective to tell them apart.
            pool.register(objective.kind == ObjectiveKind.ChangeColorExact
                ? new ChangeColorExactCEObjectiveProcessor(objective)
                : new CrazyEightsObjectiveProcessor(objective));
        }
        // Only daily objectives get a creator, while the loop above gives every objective a
        // processor, so one that is not daily can still be counted in a mission made elsewhere,
        // such as a quest level.
        foreach (CrazyEightsObjective objective in objectives.Where(objective => objective.isDaily))
        {
            factory.registerCreator(gameType, objective.type, new CrazyEightsMissionCreator(pool, gameType, objective));
        }
        // Key 0 stands beside the objective types as the creator of double missions, which
        // receives the whole list, not just the daily part.
        factory.registerCreator(gameType, 0, new CrazyEightsDoubleMissionCreator(pool, gameType, objectives));
    }
}
