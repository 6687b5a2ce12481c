/*
 * Keeps an online and an offline rating and, when a finished game is reported, overwrites the one
 * that fits the table.
 */
using core;

namespace client;

public class RatingStorage(KeyValueStore store) : TableWatcher
{
    private const int FIRST_RATING = 375;

    private readonly CachedStorageItem<int> onlineRatingItem = new(store, "rating_online", FIRST_RATING);
    private readonly CachedStorageItem<int> offlineRatingItem = new(store, "rating_offline", FIRST_RATING);

    public int onlineRating
    {
        get => onlineRatingItem.value;
        set => onlineRatingItem.value = value;
    }

    public int offlineRating
    {
        get => offlineRatingItem.value;
        set => offlineRatingItem.value = value;
    }

    public void finished(FinishedGame game)
    {
        if (!game.isWatched)
        {
            return;
        }
        // The rating is copied as it stands, not added to the stored one. A game that passes the
        // check above must have an own user at its table.
        int rating = game.table.ownUser()!.rating;
        if (game.table.isOffline)
        {
            offlineRating = rating;
        }
        else
        {
            onlineRating = rating;
        }
    }
}
