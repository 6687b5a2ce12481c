/*
 * Fills a SerializersPool with the serializers of the shared records. Each one is built with the
 * same pool that it is registered in, because its fields may look up others there while writing or
 * reading. The pool has to be filled before the first record that needs one of them is written or
 * read.
 */
namespace core;

/// <summary>The records that the framework and both sides share.</summary>
public static class MessageTypesInitializer
{
    /// <summary>
    /// A record that extends another needs the whole chain here: PlayerMoveSerializer inlines the
    /// fields of Move, and MoveSerializer those of Message. InitialDisconnectMessage has no entry,
    /// since ConnectionReaders makes it and hands it straight to the message processor.
    /// </summary>
    public static void registerMessages(SerializersPool pool) => pool.registerAll(
        new MessageSerializer(pool),
        new ResultMessageSerializer(pool),
        new MoveSerializer(pool),
        new PlayerMoveSerializer(pool),

        new ClearBoxesMoveSerializer(pool),
        new ChangeNumPlayersMoveSerializer(pool),
        new DealCardsMoveSerializer(pool),
        new FinishGameMoveSerializer(pool),
        new JoinMoveSerializer(pool),
        new KickUserMoveSerializer(pool),
        new LeaveMoveSerializer(pool),
        new ModifyGameMoveSerializer(pool),
        new ResetScoreMoveSerializer(pool),
        new SeatOnPlaceMoveSerializer(pool),
        new SpyMoveSerializer(pool),
        new StandUpMoveSerializer(pool),
        new StartGameMoveSerializer(pool),
        new StopGameMoveSerializer(pool),
        new ChatMoveSerializer(pool),
        new ShieldMoveSerializer(pool),
        new PlayerToPlayerMoveSerializer(pool),
        new ChangeComputerPlayerMoveSerializer(pool),

        new ComputerPlayerSerializer(pool),
        new CardStatusSerializer(pool),
        new CardModelResultSerializer(pool),
        new CardSettingsSerializer(pool),
        new ShieldSerializer(pool),
        new GameUserStateSerializer(pool),
        new CardModelStateSerializer(pool),
        new ServerModelStateSerializer(pool),
        new ServerStateSerializer(pool),

        new ClientUserSerializer(pool),
        new StatisticsWinsSerializer(pool),
        new ClientCardBoxSerializer(pool),
        new GameInfoSerializer(pool),

        new ServerMsgSerializer(pool),
        new UserInfoServerMsgSerializer(pool),
        new CreateGameSrvMsgSerializer(pool),
        new FindGamesSrvMsgSerializer(pool),
        new ReconnectTokenServerMsgSerializer(pool));
}
