using System.Globalization;
using core;
using engine;

namespace client;

/// <summary>The end of a match in the score menu: the own place, the winner's coins, and a picture of the podium to share.</summary>
public class GameOverPanel(
    ActiveGame activeGame, CoinsAnimation coinsAnimation, CameraSnapshotTaker snapshotTaker, UiMessages uiMessages,
    MainThreadExecutor mainThreadExecutor, BackgroundThreadExecutor backgroundThreadExecutor, Config config, Analytics analytics)
{
    private const int PODIUM = 3;

    private SceneObject panel = null!;
    private int ownPlace;

    public void initialize(SceneObject gameOver)
    {
        panel = gameOver;
        EngineUtil.onClick(EngineUtil.findObject(panel, "share_button"), sharePicture);
    }

    public void localize()
    {
        EngineUtil.findObject(panel, "share_button").getBelow<Label>()!.text = Loc.t("common.share");
        EngineUtil.findObject(panel, "game_over_text").get<Label>()!.text =
            ownPlace == 1 ? Loc.t("game_menu.you_are_the_winner") : Loc.t("game_menu.game_over", ownPlace);
    }

    /// <summary>The place in the match, 1 for the winner; 0 hides the panel.</summary>
    public void adjust(int place)
    {
        ownPlace = place;
        panel.setActive(place > 0);
        if (place <= 0)
        {
            return;
        }
        localize();
        int coins = place == 1 ? reward() : 0;
        SceneObject rewards = EngineUtil.findObject(panel, "rewards");
        rewards.setActive(coins > 0);
        EngineUtil.findObject(rewards, "num_coins").get<Label>()!.text = $"+{coins}";
        if (coins > 0)
        {
            // by itself, so that nobody can lose it by leaving
            coinsAnimation.scheduleAnimation(EngineUtil.findObject(rewards, "coins"), coins);
            analytics.logCoinsEarned("game_over_reward", coins, activeGame.clientModel);
        }
        Texture? picture = snapshotTaker.snapshot?.texture;
        EngineUtil.findObject(panel, "share").setActive(picture != null);
        EngineUtil.findObject(panel, "snapshot_image").get<Image>()!.sprite = picture;
    }

    /// <summary>Short matches pay less.</summary>
    private int reward()
    {
        int coins = config.clientConfig.freeCoinsConfig?.quickGameReward ?? 0;
        if (activeGame.clientModel?.status is { result: var result } && result.pointsToWin < result.defaultPointsToWin())
        {
            coins /= result.pointsToWin < result.defaultPointsToWin() / 5 ? 10 : 2;
        }
        return coins;
    }

    /// <summary>Leaves the picture where the player keeps his own, and the words to go with it in the clipboard.</summary>
    private void sharePicture()
    {
        if (snapshotTaker.snapshot is not { } snapshot)
        {
            return;
        }
        string game = Application.productName;
        string subject = ownPlace == 1 ? Loc.t("game_menu.share.i_am_winner", game)
            : ownPlace <= PODIUM ? Loc.t("game_menu.share.i_am_on_podium", game) : "";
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
