/*
 * Ties Tablanet to the general game framework: it offers one game type, registers the serializers
 * for its moves, status and result, and creates the server side of a game.
 */
using core;

namespace tablanet;

public class TablanetRules : GameRules
{
    public override IReadOnlyList<CardModelConfig> gameTypes { get; } = [new TablanetModelConfig()];

    /// <summary>
    /// A new kind of Tablanet message needs its serializer in this list too.
    /// </summary>
    public override void registerMessages(SerializersPool pool) => pool.registerAll(
        new TablanetDropCardMoveSerializer(pool),
        new TablanetFirstFourCardsMoveSerializer(pool),
        new TablanetTakeCardsMoveSerializer(pool),
        new TablanetStatusSerializer(pool),
        new TablanetModelResultSerializer(pool));

    public override ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, Timer timer) =>
        new TablanetServerGameCreator(type, users, sender, config, timer);
}
