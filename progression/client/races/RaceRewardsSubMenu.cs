/*
 * Fills two lists from what RaceManager has stored: the prizes by place with their present
 * holders, and the player's own rewards that he hasn't taken. activateRewardsMenu shows the panel,
 * and update can be called again at any time after initialize, since it reuses the rows. A claim
 * goes through RaceManager, which decides whether coins are due, and then the lists are drawn
 * again without that reward.
 */
using core;
using engine;

namespace client;

/// <summary>What the first places of the race are worth and who holds them, and what the player has won in earlier ones.</summary>
public class RaceRewardsSubMenu(RaceManager raceManager, RaceRankings rankings, CoinsAnimation coinsAnimation, Analytics analytics)
{
    /// <summary>
    /// Prizes beyond this many places aren't listed.
    /// </summary>
    private const int MOST_REWARDS = 100;

    /// <summary>The last place, counted from 0, of each pile of coins.</summary>
    private static readonly (int last, string picture)[] PILES =
        [(2, "menu/items/coins_1500"), (5, "menu/items/coins_500"), (11, "menu/items/two_coins"), (int.MaxValue, "menu/items/one_coin")];

    private SceneObject rewardsMenu = null!;

    /// <summary>
    /// Also false while a menu above it is hidden.
    /// </summary>
    public bool isActive => rewardsMenu.activeInHierarchy;

    public void initialize(SceneObject menu)
    {
        rewardsMenu = EngineUtil.findObject(menu, "rewards_menu");
        EngineUtil.findObject(rewardsMenu, "button_close").onClick(() => setActive(false));
    }

    public void localize()
    {
        rewardsMenu.setText("title", Loc.t("race.rewards"));
        rewardsMenu.setText("users_title", Loc.t("race.leaders"));
        rewardsMenu.setText("my_rewards_title", Loc.t("race.my_rewards"));
        rewardsMenu.setText("no_rewards_text", Loc.t("race.no_rewards"));
    }

    public void setActive(bool active) => rewardsMenu.setActive(active);

    public void activateRewardsMenu()
    {
        setActive(true);
        update();
        // Scrolled only on opening; an update after a claim leaves the list where the player had
        // it.
        EngineUtil.findObject(rewardsMenu, "scrolling_surface").get<ScrollView>()!.verticalPosition = 1;
    }

    public void update()
    {
        RaceCurrentRewards rewards = raceManager.raceRewards();
        RaceRankings.fill(EngineUtil.findObject(rewardsMenu, "users_list"), "menu/quest/race_reward_item", [.. rewards.rewards.Take(MOST_REWARDS)], (row, coins, place) =>
        {
            // A prize that nobody holds yet still gets its row, with an empty user and the place
            // counted from 1.
            rankings.show(row, rewards.leaders.ElementAtOrDefault(place) ?? new RaceUserRanking { position = place + 1 });
            row.setText("coins_text", $"{coins}");
            // Takes the first pile whose last place isn't passed: place 2 gets the first picture,
            // place 3 the second, place 12 the last. The final entry has no limit, so a picture is
            // found for each place.
            EngineUtil.findObject(row, "coins_image").get<Image>()!.sprite =
                Resources.texture(PILES.First(pile => place <= pile.last).picture);
        });
        // One list serves both the rows and the text for none, so they can't disagree.
        List<RaceUserReward> won = raceManager.unclaimedRewards();
        RaceRankings.fill(EngineUtil.findObject(rewardsMenu, "my_rewards_list"), "menu/quest/race_claim_reward_item", won, (row, reward, _) =>
        {
            rankings.show(row, reward.user);
            row.setText("button_claim", $"{reward.coins}");
            SceneObject button = EngineUtil.findObject(row, "button_claim");
            // the row stays from one update to the next and may have shown another prize
            button.get<Button>()!.clicked.removeAll();
            // Holds the race's id and not the row's number, which can belong to another reward
            // after an update.
            button.onClick(() => claim(row, reward.raceId));
        });
        EngineUtil.findObject(rewardsMenu, "no_rewards_text").setActive(won.Count == 0);
    }

    private void claim(SceneObject row, string raceId)
    {
        // A reward already taken gives 0, and then nothing flies and nothing is logged.
        if (raceManager.claimReward(raceId) is > 0 and var coins)
        {
            // Starts while the row still shows this prize; the update below hides the row or gives
            // it to another reward.
            coinsAnimation.flyFrom(EngineUtil.findObject(row, "button_claim"));
            analytics.logCoinsEarned("race_reward", coins, null);
            update();
        }
    }
}
