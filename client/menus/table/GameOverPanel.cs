using core;
using engine;

namespace client;

/// <summary>The end of a match in the score menu: the own place, the winner's coins, and a picture of the podium to share.</summary>
public class GameOverPanel(
    ActiveGame activeGame, CoinsAnimation coinsAnimation, CameraSnapshotTaker snapshotTaker, PictureSharing pictureSharing, Config config,
    Analytics analytics)
{
    private SceneObject panel = null!;
    private int ownPlace;

    public void initialize(SceneObject gameOver)
    {
        panel = gameOver;
        EngineUtil.findObject(panel, "share_button").onClick(() => pictureSharing.share(ownPlace));
        snapshotTaker.changed.add(showPicture);
        showPicture();
    }

    public void localize()
    {
        panel.setText("share_button", Loc.t("common.share"));
        panel.setText("game_over_text", ownPlace == 1 ? Loc.t("game_menu.you_are_the_winner") : Loc.t("game_menu.game_over", ownPlace));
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
        EngineUtil.findObject(panel, "cup").setActive(place == 1);
        SceneObject rewards = EngineUtil.findObject(panel, "rewards");
        rewards.setActive(coins > 0);
        rewards.setText("num_coins", $"+{coins}");
        if (coins > 0)
        {
            // by itself, so that nobody can lose it by leaving
            coinsAnimation.scheduleAnimation(EngineUtil.findObject(rewards, "coins"), coins);
            analytics.logCoinsEarned("game_over_reward", coins, activeGame.clientModel);
        }
    }

    /// <summary>On a slow computer it comes when the score is open already.</summary>
    private void showPicture()
    {
        Texture? picture = snapshotTaker.snapshot?.texture;
        EngineUtil.findObject(panel, "share").setActive(picture != null);
        SceneObject image = EngineUtil.findObject(panel, "snapshot_image");
        image.setActive(picture != null);
        image.get<Image>()!.sprite = picture;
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
}
