/*
 * Asks for confirmation, sends the deletion request and shows how it ended. A press on delete
 * first calls for a connection; ask then sends the request, and answered takes the server's reply.
 * Two pieces of state link these steps: isWanted says that a press still waits for its connection,
 * and requests holds the ids of what was sent. show switches between the question and the outcome.
 */
using core;

namespace client;

/// <summary>Asks the remote server to forget the player. What is on this machine stays.</summary>
public class DeleteAccountMenu(
    InQueue inQueue, SpinnerManager spinnerManager, OnlineConnectionManager onlineConnectionManager, ClientSender clientSender,
    UserInfoStorage userInfoStorage, FacebookService facebookService, AppleService appleService, GameConfig edition) : Menu("delete_account", "delete_account_menu")
{
    private const int KEEP_CONNECTION_SECONDS = 10;
    private const int DELETING_SECONDS = 5;

    /// <summary>
    /// An id is taken out by its first answer, so a second answer to the same request is ignored.
    /// </summary>
    private readonly HashSet<int> requests = [];
    private bool isWanted;

    public override void initialize()
    {
        base.initialize();
        onClick("button_cancel", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        onClick("button_delete", delete);
    }

    protected override void opened(GameMovesProcedureMessage request) => show(isQuestion: true, "");

    /// <summary>
    /// Calls off only what hasn't been sent yet. A request already on its way stays in requests,
    /// and its answer still takes effect after the menu is closed.
    /// </summary>
    protected override void closed() => isWanted = false;

    public override void localize()
    {
        setText("title", Loc.t("delete_account_menu.title"));
        setText("server_text", Loc.t("delete_account_menu.server_text"));
        setText("device_text", Loc.t("delete_account_menu.device_text"));
        setText("button_delete", Loc.t("common.delete"));
    }

    /// <summary>What the server says to it.</summary>
    public void answered(DeleteAccountMsg answer)
    {
        // unasked, it would cost the player his friends and races
        if (!requests.Remove(answer.uuid))
        {
            return;
        }
        if (answer.deleteSuccess)
        {
            // they would lead back to what was deleted
            facebookService.logout();
            appleService.logout();
            // The deleted id is replaced, so later messages no longer carry it.
            userInfoStorage.renewUuid();
        }
        // After a failure the question and its button stay beside the outcome, so the player can
        // try again; after a success only the outcome is left.
        show(!answer.deleteSuccess, Loc.t(answer.deleteSuccess ? "delete_account_menu.delete_success" : "delete_account_menu.delete_failed"));
    }

    private void delete()
    {
        isWanted = true;
        // ask runs only once the connection is there; if that fails, the question stays with an
        // error below it.
        onlineConnectionManager.connect(silent: false, KEEP_CONNECTION_SECONDS, ask, () => show(isQuestion: true, Loc.t("message.unable_to_connect")));
    }

    private void ask()
    {
        // he may have thought better of it while the connection was being mended
        if (isWanted)
        {
            // Cleared before sending, so that one press leads to one request even if ask were
            // called again.
            isWanted = false;
            var request = new DeleteAccountMsg { version = edition.version(), clientId = userInfoStorage.uuid };
            // Noted before it is sent, because answered drops any reply whose id it doesn't find
            // here.
            requests.Add(request.uuid);
            clientSender.sendMessage(request, onlineConnectionManager.currentConnectedServerId);
            spinnerManager.start(request.uuid, Loc.t("spinner.deleting_account"), DELETING_SECONDS);
        }
    }

    private void show(bool isQuestion, string outcome)
    {
        find("server_text").setActive(isQuestion);
        find("device_text").setActive(isQuestion);
        find("button_delete").setActive(isQuestion);
        find("outcome_text").setActive(outcome.Length > 0);
        setText("outcome_text", outcome);
    }
}
