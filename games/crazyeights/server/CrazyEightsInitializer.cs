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
}
