using System.Numerics;

namespace client;

/// <summary>
/// Where the tables stand: in a row, far enough apart not to see each other, that leads away from what is seen behind the
/// menus and on the roads.
/// </summary>
public class GamesHall(float gamesDistance)
{
    private static readonly Vector3 FIRST = new(700, 0, 0);

    private readonly List<ClientGameId?> places = [];

    /// <summary>A table that is put up again, in another room, gives its old place back first.</summary>
    public Vector3 addToFreeSpot(ClientGameId game)
    {
        removeGame(game);
        int free = places.IndexOf(null);
        if (free < 0)
        {
            free = places.Count;
            places.Add(null);
        }
        places[free] = game;
        return centerOf(game);
    }

    public void removeGame(ClientGameId game)
    {
        if (places.IndexOf(game) is >= 0 and var place)
        {
            places[place] = null;
        }
    }

    public Vector3 centerOf(ClientGameId game) => FIRST - new Vector3(0, 0, gamesDistance * Math.Max(0, places.IndexOf(game)));
}
