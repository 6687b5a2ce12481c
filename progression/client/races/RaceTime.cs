using core;
using engine;

namespace client;

/// <summary>When a race begins, ends, or that it is over.</summary>
public static class RaceTime
{
    public static bool isRunning(this RaceConfiguration race, Timer timer) => timer.millis() is var now && now >= race.startsAt && now < race.endsAt;

    /// <summary>Whoever owns the countdown asks again when it has expired.</summary>
    /// <param name="holder">Has the texts "countdown_title" and "countdown".</param>
    public static void show(RaceConfiguration race, Timer timer, SceneObject holder, CountdownMenuItem countdown)
    {
        long now = timer.millis();
        bool isOver = now >= race.endsAt;
        EngineUtil.findObject(holder, "countdown").setActive(!isOver);
        holder.setText("countdown_title", Loc.t(isOver ? "tournaments.finished" : now < race.startsAt ? "race.starts_in" : "tournaments.ends_in"));
        countdown.endOfTime = 0;
        if (!isOver)
        {
            countdown.setUp((now < race.startsAt ? race.startsAt : race.endsAt) - now);
        }
    }
}
