/*
 * Fills the pools that the server needs for spades: serializers for messages, processors for
 * objectives and creators for missions. SpadesRules calls both methods. The processors go into the
 * same pool that the mission creators are given.
 */
using core;

namespace spades;

/// <summary>The types by which the game travels; registered once on each side.</summary>
public static class SpadesInitializer
{
    /// <summary>
    /// All serializers are built before registerAll runs, so a constructor here cannot count on
    /// finding the others in the pool.
    /// </summary>
    public static void registerMessages(SerializersPool pool) => pool.registerAll(
        new SpadesMoveSerializer(pool),
        new SpadesBidMoveSerializer(pool),
        new SpadesDropCardMoveSerializer(pool),
        new SpadesResultMessageSerializer(pool),
        new SpadesRoundResultSerializer(pool),
        new SpadesModelResultSerializer(pool),
        new SpadesStatusSerializer(pool),
        new SpadesSettingsSerializer(pool),
        new SpadesBreakTheSpadesMoveSerializer(pool),
        new SpadesRoundsMoveSerializer(pool),
        new SpadesModelStateSerializer(pool),
        new SpadesHandSerializer(pool),
        new SpadesHandsMoveSerializer(pool));

    /// <summary>What missions ask for; registered on the server alone.</summary>
    public static void registerMissions(MissionObjectiveProcessorPool pool, MissionsFactory factory)
    {
        register(TricksProcessor.TYPES, type => new TricksProcessor(type));
        register(RoundProcessor.TYPES, type => new RoundProcessor(type));
        register(BreakTheSpadesProcessor.TYPES, type => new BreakTheSpadesProcessor(type));
        register(ExactTricksProcessor.TYPES, type => new ExactTricksProcessor(type));
        // One creator for each row, under the row's mission type; type 0 is registered apart,
        // below.
        foreach ((int missionType, SpadesMissionCreator.Row row) in SpadesMissionCreator.ROWS)
        {
            factory.registerCreator(SpadesModelConfig.TYPE, missionType, new SpadesMissionCreator(pool, row));
        }
        factory.registerCreator(SpadesModelConfig.TYPE, 0, new SpadesDoubleMissionCreator(pool));

        // Makes a separate processor for each number in TYPES, so a type added to that list is
        // registered without a change here.
        void register(int[] types, Func<int, MissionObjectiveProcessor> processor) =>
            Array.ForEach(types, type => pool.register(processor(type)));
    }
}
