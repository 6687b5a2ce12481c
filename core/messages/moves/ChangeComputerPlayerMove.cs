/*
 * Names a seat, the avatar wanted there and a list of computer players, and pairs them with a
 * serializer.
 */
namespace core;

/// <summary>A computer player is replaced by another one.</summary>
public class ChangeComputerPlayerMove : Move
{
    public const int TYPE = 48;

    public ChangeComputerPlayerMove() => type = TYPE;

    /// <summary>
    /// Starts at -1, which is no seat, so a sender has to set it; 0 would already mean the first
    /// seat.
    /// </summary>
    public int position { get; set; } = -1;
    public string requestedAvatar { get; set; } = "avatar_0";
    public List<ComputerPlayer> computerPlayers { get; set; } = [];
}

public class ChangeComputerPlayerMoveSerializer(SerializersPool pool) : RecordSerializer<ChangeComputerPlayerMove>(ChangeComputerPlayerMove.TYPE, pool,
    new Fields<ChangeComputerPlayerMove>().wrapped(Move.MOVE_TYPE)
        .number(m => m.position, (m, v) => m.position = v)
        .text(m => m.requestedAvatar, (m, v) => m.requestedAvatar = v)
        .records(m => m.computerPlayers, ';'));
