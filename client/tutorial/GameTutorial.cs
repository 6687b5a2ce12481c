using core;

namespace client;

/// <summary>How far the player has come in the tutorial of the main game.</summary>
public class GameTutorial(KeyValueStore store, GameConfig edition, Statistics statistics)
{
    /// <summary>Who has won more often needs no lessons.</summary>
    private const int BEGINNER_WINS = 5;

    private readonly CachedStorageItem<bool> canceledItem = new(store, "tutorial_canceled_" + edition.mainGame, false);
    private readonly CachedStorageItem<int> currentItem = new(store, "tutorial_current_" + edition.mainGame, 0, page => page >= 0);

    // without a line before the name: stored data relies on it
    private readonly CachedStorageItem<bool> tutorialCompletedItem = new(store, "tutorial_completed" + edition.mainGame, false);

    public bool shouldDisplay() => !hasUserWonSeveralGames() && !canceledItem.value && !isTutorialCompleted();

    public bool hasUserWonSeveralGames() => statistics.gamesWins().Sum(game => game.wins) > BEGINNER_WINS;

    public bool isTutorialCompleted() => tutorialCompletedItem.value;

    /// <summary>The page, from 0 on.</summary>
    public int step() => currentItem.value;

    public void next() => currentItem.value++;
    public void previous() => currentItem.value = Math.Max(0, currentItem.value - 1);
    public void cancel() => canceledItem.value = true;
    public void tutorialCompleted() => tutorialCompletedItem.value = true;

    public void reset()
    {
        currentItem.value = 0;
        canceledItem.value = false;
    }
}
