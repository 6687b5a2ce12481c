using System.Globalization;
using engine;

namespace client;

/// <summary>Leaves the picture of the podium where the player keeps his own, and the words to go with it in the clipboard.</summary>
public class PictureSharing(
    CameraSnapshotTaker snapshotTaker, UiMessages uiMessages, MainThreadExecutor mainThreadExecutor,
    BackgroundThreadExecutor backgroundThreadExecutor, GameConfig edition)
{
    private const int PODIUM = 3;

    /// <param name="place">The player's own in the match, 1 for the winner.</param>
    public void shareAction(int place)
    {
        if (snapshotTaker.snapshot is not { } snapshot)
        {
            return;
        }
        string game = edition.name;
        string subject = place == 1 ? Loc.t("game_menu.share.i_am_winner", game)
            : place <= PODIUM ? Loc.t("game_menu.share.i_am_on_podium", game) : "";
        Clipboard.text = $"{subject} {Loc.t("game_menu.share.love_game", game)}".Trim();
        string file = Path.Combine(folder(), $"{game} {DateTime.Now.ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture)}.png");
        backgroundThreadExecutor.execute(() =>
        {
            string message = snapshot.save(file) ? Loc.t("message.picture_saved", file) : Loc.t("message.picture_not_saved");
            mainThreadExecutor.executeUpdate(() => uiMessages.show(message));
        });
    }

    private static string folder() => Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } pictures
        ? pictures
        : Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
}
