/*
 * Checks how energy falls at a table and in missions and returns with rest. The tests seat the
 * player at an own table, then move the clock and tick the energy manager second by second,
 * reading the balance and any posted offer.
 */
using client;
using core;
using crazyeights;
using Xunit;

namespace tests;

public sealed class EnergyTests : IDisposable
{
    private const int HOUR_SECONDS = 3600;

    private readonly ClientServices player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void aNewcomerPlaysForHoursWithoutBeingStopped()
    {
        sitAtTable();
        pass(3 * HOUR_SECONDS);
        Assert.Empty(player.posted());
        // Three hours take between 80 and 95 of the 100 points, about half a point a minute.
        Assert.InRange(energy, 5, 20);
    }

    [Fact]
    public void whoHasNoneLeftIsOfferedMoreAndGetsItBackByResting()
    {
        sitAtTable();
        player.get<EnergyManager>().grant(-100);
        pass(1);
        Assert.Equal("energy", Assert.IsType<GameMovesProcedureMessage>(Assert.Single(player.posted())).menu);

        player.get<ActiveGame>().clientModel = null;
        // One jump of an hour away from the table is counted in full by the next tick: 60 minutes
        // give 60 points.
        player.time.now += HOUR_SECONDS * 1000;
        pass(1);
        Assert.Equal(60, energy, 0.1);
    }

    [Fact]
    public void aMinimisedProgramCostsNothingAndAClockSetBackStopsNothing()
    {
        sitAtTable();
        player.get<EnergyManager>().grant(-50);
        player.get<EnergyManager>().setUserPlaying(false);
        pass(60);
        Assert.Equal(51, energy, 0.1);

        player.get<EnergyManager>().setUserPlaying(true);
        // A clock set back gives no negative rest. Two minutes of play at half a point each take
        // 51 to 50, as if it hadn't moved.
        player.time.now -= 5 * HOUR_SECONDS * 1000;
        pass(120);
        Assert.Equal(50, energy, 0.1);
    }

    [Fact]
    public void everyTryOfAMissionCostsALittleAndAQuickGameNothing()
    {
        // No time passes between the two calls, so the lost half point can only come from joining.
        player.get<EnergyManager>().joinedGame(new ClientModel(0, 1, CrazyEightsModelConfig.TYPE));
        Assert.Equal(100, energy);
        player.get<EnergyManager>().joinedGame(new ClientModel(0, 2, CrazyEightsModelConfig.TYPE) { purpose = Purpose.QUEST });
        Assert.Equal(99.5, energy, 0.01);
    }

    private float energy => player.get<EnergyManager>().energy();

    private void sitAtTable()
    {
        var table = new ClientModel(0, 1, CrazyEightsModelConfig.TYPE)
        {
            ownUserId = 1, status = new CrazyEightsStatus { gameStatus = CardStatus.WAIT_FOR_MOVE },
        };
        table.addUser(new ClientUser { id = 1, seatOnPlace = 0 });
        player.get<ActiveGame>().clientModel = table;
    }

    private void pass(int seconds)
    {
        for (int second = 0; second < seconds; second++)
        {
            player.time.now += 1000;
            player.get<EnergyManager>().fixedTick();
        }
    }
}
