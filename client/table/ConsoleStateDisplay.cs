/*
 * Turns one table into lines of text: a heading, the boxes of the model, the boxes as drawn, the
 * status and the users. GameController calls it just before a buffered message is applied, so the
 * log holds the state that message met. An exception in here is caught there and costs no message.
 */
using core;
using engine;

namespace client;

/// <summary>Writes a table into the log as the client knows it and as it is drawn, so that a log shows where the two parted.</summary>
public static class ConsoleStateDisplay
{
    public static void displayStatus(ClientModel clientModel, GuiModel? guiModel) => Log.info(describe(clientModel, guiModel));

    /// <summary>
    /// A missing part becomes an empty string but keeps its line: without a guiModel the drawn
    /// boxes are one blank line.
    /// </summary>
    public static string describe(ClientModel clientModel, GuiModel? guiModel) => string.Join('\n',
        $"{clientModel.gameId} {(clientModel.isIntro ? "Intro" : "")} {(clientModel.isOffline ? "offline" : "online")}",
        boxes([.. clientModel.allBoxes().Select(box => (box.name, string.Join(':', box.cards)))]),
        boxes([.. guiModel?.allBoxes.Select(box => (box.name, string.Join(':', box.cards.Select(card => card.hash)))) ?? []]),
        status(clientModel.status),
        users(clientModel.users.Values));

    /// <summary>
    /// Deal and bottom boxes must match by whole name, player and taken boxes by prefix; a box that
    /// fits none of these is left out.
    /// </summary>
    private static string boxes((string name, string cards)[] all)
    {
        return all.Length == 0 ? "" : one(CardBox.DEAL_CARDS) + "\n" + one(CardBox.BOTTOM_CARDS) + "\n" + row(CardBox.PLAYER_CARDS)
            + "\n" + row(CardBox.TAKEN_CARDS);

        string one(string name) => string.Concat(all.Where(box => box.name == name).Select(text));
        string row(string prefix) => string.Concat(all.Where(box => box.name.StartsWith(prefix)).Select(box => text(box) + " "));
        static string text((string name, string cards) box) => $"[{box.name} - {box.cards}]";
    }

    private static string status(CardStatus? status) => status == null ? "" :
        $"[status - onTurn:{status.playerOnTurn} numPlayers:{status.numPlayers} status:{status.gameStatus}] "
        + $"[totalScores - {string.Join(':', status.result.totalPoints)} lastGameScores - {string.Join(':', status.result.lastGamePoints)} ]";

    /// <summary>
    /// A negative seat is not printed: rating 1200 gives ":1200:0" at seat 0, but ":1200" at seat
    /// -1.
    /// </summary>
    private static string users(IEnumerable<ClientUser> users) => "[users - " + string.Concat(users.Select(user =>
        $"{user.name}:{user.rating}{(user.seatOnPlace >= 0 ? $":{user.seatOnPlace}" : "")} ")) + "]";
}
