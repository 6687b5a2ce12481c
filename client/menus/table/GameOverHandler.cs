using core;
using engine;

namespace client;

/// <summary>
/// The end of a match in the score menu: the own place, the winner's coins, which are his already, and a picture of the podium to
/// share.
/// </summary>
public class GameOverHandler(
    ActiveGame activeGame, MatchReward matchReward, CoinsAnimation coinsAnimation, CameraSnapshotTaker snapshotTaker,
    PictureSharing pictureSharing, BuildSettings settings)
{
    private SceneObject panel = null!;
    private SceneObject rewards = null!;
    private int ownPlace;
    private int shownPlace;
    private int uncollected;

    public void initialize(SceneObject gameOver)
    {
        panel = gameOver;
        rewards = EngineUtil.findObject(panel, "rewards");
        EngineUtil.findObject(rewards, "claim_button").onClick(collect);
        EngineUtil.findObject(panel, "share_button").onClick(() => pictureSharing.shareAction(ownPlace));
        SceneObject rate = EngineUtil.findObject(panel, "rate_button");
        rate.setActive(settings.marketUrl.Length > 0);
        rate.onClick(() => Links.open(settings.marketUrl));
        snapshotTaker.changed.add(showPicture);
        showPicture();
    }

    public void localize()
    {
        panel.setText("claim_button", Loc.t("common.claim"));
        panel.setText("share_button", Loc.t("common.share"));
        panel.setText("game_over_text", ownPlace == 1 ? Loc.t("game_menu.you_are_the_winner") : Loc.t("game_menu.game_over", shownPlace));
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
        shownPlace = activeGame.clientModel?.status is { } status ? shared(place, status.result) : place;
        localize();
        uncollected = place == 1 && activeGame.clientModel is { } table ? matchReward.coins(table) : 0;
        EngineUtil.findObject(panel, "cup").setActive(place == 1);
        rewards.setActive(uncollected > 0);
        rewards.setText("num_coins", $"{uncollected} x");
    }

    /// <summary>Equal points share the better place, but not the victory.</summary>
    private static int shared(int place, CardModelResult result)
    {
        while (place > 2 && place <= result.numTeams() && pointsOn(place - 1) == pointsOn(place))
        {
            place--;
        }
        return place;

        int pointsOn(int other) => result.teamTotalPoints(result.teamOnPosition(other - 1));
    }

    /// <summary>The winner's coins fly to the counter.</summary>
    public void collect()
    {
        if (uncollected > 0)
        {
            uncollected = 0;
            coinsAnimation.flyFrom(EngineUtil.findObject(rewards, "coins"));
            rewards.setActive(false);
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
}
