using core;

namespace spades;

/// <summary>The types by which the game travels; registered once on each side.</summary>
public static class SpadesInitializer
{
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
}
