/*
 * Lets the player pick an avatar for one seat and sends the choice as a move to the server of the
 * active game, instead of storing it on this side.
 */
using core;

namespace client;

/// <summary>Who sits on one seat of the table in focus. All computer players are free.</summary>
public class ChangeComputerPlayerMenu(
    InQueue inQueue, ClientSender clientSender, ActiveGame activeGame)
    : PickerMenu("change_computer_player", "settings.change_computer_payer", inQueue)
{
    private int seat;

    protected override IEnumerable<(string, string[])> lists => [("avatar_list", AvatarService.ALL)];

    protected override void opened(GameMovesProcedureMessage request)
    {
        // The menu object serves every seat, so the place is taken anew from each request; select
        // needs it later.
        seat = request.place;
        base.opened(request);
    }

    protected override string picture(string item) => "avatars/" + item;
    protected override string current() => "";
    /// <summary>
    /// With null for every item, choose in the base class goes straight to select.
    /// </summary>
    protected override LockedItemsService? lockOf(string item) => null;

    protected override void select(string item) => clientSender.sendMessage(
        new ChangeComputerPlayerMove { gameId = activeGame.gameId, position = seat, requestedAvatar = item }, activeGame.serverId);
}
