/*
 * Checks whether a user may come in, enters him both at the table and in his own record, and then
 * reports it. One move serves all: it is filled with the state of the table, sent to the others,
 * and then sent to the newcomer marked as the response. The rules may add one more move for him
 * alone.
 */
namespace core;

/// <summary>Lets a user come to the table and tells him all he may know of it.</summary>
public class JoinMoveProcessor(CardServerGame table) : MoveProcessor<JoinMove>(table)
{
    private const int NO_MISSION = -1;

    /// <summary>What the table is played for; a server elsewhere may name its tournament.</summary>
    protected virtual int missionId => model.mission?.generalInfo.missionId ?? NO_MISSION;

    protected override void process(JoinMove move, int senderId)
    {
        // Looked up among the global users, since he is not yet one of the table's.
        User? user = model.globalUsers.findUser(senderId);
        // The first reason that fits wins, so a user who is already at a full table gets ERROR,
        // not GAME_FULL. The limits are tested before he is added: with maxUsersInGame at 10, the
        // tenth user still gets in and the eleventh is refused.
        int refusal = user == null || user.isInGame(model.id) ? ResultCode.ERROR
            : model.users.size() >= model.generalConfig.maxUsersInGame ? ResultCode.GAME_FULL
            : user.numJoinedGames >= model.generalConfig.maxJoinedGamesPerUser ? ResultCode.TO_MANY_JOINED_GAMES
            : ResultCode.SUCCESS;
        if (user == null || refusal != ResultCode.SUCCESS)
        {
            gameSender.sendResultMessageToUser(refusal, move.uuid, senderId);
            return;
        }
        model.users.addUser(new GameUser(user));
        user.joinedGame(model.id);
        // He is counted already, so 1 means that he is alone, and his settings are taken over.
        // This must come before describeTable, which puts the settings that hold into the move.
        if (model.users.size() == 1)
        {
            move.isFistUser = true;
            model.changeSettings(move.settings);
        }
        describeTable(move, user);
        sendAnswerBack(move, senderId, false);
        move.asResponse = true;
        model.adaptSkillTo(user);
        sendMissionUpdate();
        gameSender.sendMessageToUser(move, senderId);
        if (model.game.userJoined() is { } more)
        {
            more.gameId = model.id;
            gameSender.sendMessageToUser(more, senderId);
        }
    }

    private void describeTable(JoinMove move, User user)
    {
        move.userId = user.id;
        move.gameType = model.game.model.gameType();
        move.gameName = model.name;
        move.missionId = missionId;
        move.status = model.status();
        move.settings = model.settings();
        move.users = [.. model.users.findAllUsers().Select(member => member.createClientUser())];
        move.computerPlayers = model.users.computerPlayers;
        move.cardBoxes = [.. model.game.model.allCardBoxes().Select(box =>
            CardModelUtil.convertCardBoxToClientCardBox(box, model.anonimized() && isSecret(box)))];
    }

    /// <summary>
    /// On an anonymous table only these boxes, the deal box and the players' hands, are converted
    /// as anonymized.
    /// </summary>
    private static bool isSecret(CardBox box) =>
        box.name() == CardBox.DEAL_CARDS || box.name().StartsWith(CardBox.PLAYER_CARDS, StringComparison.Ordinal);
}
