using core;
using engine;

namespace client;

/// <summary>The prizes of a club, in two places named "holder_1" and "holder_2": a team has only its own to win.</summary>
public static class DuelPrizes
{
    private const int SHOWN = 2;

    public static bool isForTeams(this DuelClub club) => club.teamMode != "solo";

    public static void showPrizes(this SceneObject holder, DuelClub club)
    {
        for (int place = 0; place < SHOWN; place++)
        {
            SceneObject prize = EngineUtil.findObject(holder, "holder_" + (place + 1));
            prize.setActive(place < (club.isForTeams() ? 1 : club.rewards.Count));
            prize.setText("prize", club.rewards.ElementAtOrDefault(place).ToString());
            EngineUtil.findObject(prize, "place").setActive(!club.isForTeams());
        }
    }
}
