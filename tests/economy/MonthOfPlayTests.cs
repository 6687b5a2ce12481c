/*
 * Plays thirty days of random actions on the real services and keeps a second, simpler account of
 * coins, shields and energy in Book. Each round moves the clock, sometimes sets it back, changes
 * the time zone or restarts the program, then performs at most one action on both sides and
 * compares them. Rest has to be counted on both sides before the action. The store outlives every
 * restart, so the comparison also covers what is saved and loaded.
 */
using client;
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>
/// A month in the life of a player who does everything by chance: plays, collects, buys, closes the program, travels, and sets his
/// clock. Beside him somebody keeps a plain book of what he must have.
/// </summary>
public class MonthOfPlayTests
{
    private const long MINUTE = 60_000;
    private const long HOUR = 60 * MINUTE;
    private const long DAY = 24 * HOUR;

    /// <summary>Points a minute of play: much more than in the real game, so that the player gets tired.</summary>
    private const int CONSUMPTION = 7;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void noCoinBoosterOrEnergyAppearsOrDisappearsWithoutItsRule(int seed)
    {
        // A fixed seed repeats the same month, so a failure can be run again.
        var chance = new Random(seed);
        var store = new MemoryStore();
        var player = new ClientServices(store);
        var book = new Book(player.time.now);
        long end = player.time.now + 30 * DAY;
        while (player.time.now < end)
        {
            player.time.now += chance.Next(1, 90) * MINUTE;
            switch (chance.Next(40))
            {
                case 0:
                    player.time.now -= chance.Next(1, 8) * HOUR;
                    break;
                case 1:
                    player.time.localAhead = chance.Next(-10, 12) * HOUR;
                    break;
                // Reached for 2 to 7, as 0 and 1 are taken above: six rounds in forty restart the
                // program.
                case < 8:
                    player = restart(player, store);
                    break;
            }
            live(player, book, chance);
            Assert.Equal(book.stateAt(player.time.now), stateOf(player));
            Assert.Equal(book.energy, player.get<EnergyManager>().energy(), 0.01);
        }
        player.Dispose();
        // Guards against a test that passes because hardly anything was done; a changed order of
        // random calls can bring these counts down.
        Assert.True(book is { daysCollected: > 15, boxesOpened: > 30, boostersBought: > 5, timesTired: > 5 }, "too little happened to prove anything");
    }

    private static ClientServices restart(ClientServices old, MemoryStore store)
    {
        // The new program takes over clock and time zone from the old one, since only the store
        // keeps its content by itself.
        var player = new ClientServices(store) { time = { now = old.time.now, localAhead = old.time.localAhead } };
        old.Dispose();
        player.get<PricingUpdater>().updateWithLocal();
        return player;
    }

    private static (int coins, int shields) stateOf(ClientServices player) =>
        (player.get<CoinManager>().numCoins(), player.get<TimedItems>().shield().available());

    private static void live(ClientServices player, Book book, Random chance)
    {
        var energy = player.get<EnergyManager>();
        energy.fixedTick();
        book.rest(player.time.now);
        switch (chance.Next(6))
        {
            case 0:
                int minutes = chance.Next(1, 20);
                play(player, minutes);
                book.play(player.time.now, minutes);
                break;
            case 1 when player.get<DailyFreeCoinsChecker>() is { isDue: true } daily:
                player.get<CoinManager>().grant(daily.rewardByStrike(daily.todayStrike()));
                daily.rewardClaimed();
                // Daily coins follow the local calendar, so the offset is added before dividing;
                // the other rules use the plain clock.
                book.collectDay((player.time.now + player.time.localAhead) / DAY);
                break;
            case 2:
                var box = player.get<PresentBoxCoinsChecker>();
                Assert.Equal(book.boxWaits(player.time.now), box.waitingTime());
                if (box.waitingTime() == 0)
                {
                    player.get<CoinManager>().grant(box.coinsAmount);
                    box.coinsClaimed();
                    book.openBox(player.time.now);
                }
                break;
            case 3 or 4:
                player.get<BoosterPayment>().useTimedItem(player.get<TimedItems>().shield());
                book.useShield(player.time.now);
                break;
            // The guard does the paying. When it is refused, the case doesn't match and neither
            // side changes.
            case 5 when player.get<CoinPayment>().pay("shield", 12):
                player.get<TimedItems>().shield().grant(10);
                book.buyShields(player.time.now);
                break;
        }
    }

    /// <summary>At an own table, second by second.</summary>
    private static void play(ClientServices player, int minutes)
    {
        var table = new ClientModel(0, 1, CrazyEightsModelConfig.TYPE)
        {
            ownUserId = 1, status = new CrazyEightsStatus { gameStatus = CardStatus.WAIT_FOR_MOVE },
        };
        table.addUser(new ClientUser { id = 1, seatOnPlace = 0 });
        player.get<ActiveGame>().clientModel = table;
        // Set at every visit to the table, because a restart builds a new player with services of
        // its own.
        player.get<Config>().clientConfig.energyStrategy!.defaultConfig!.quickGameConsumption = CONSUMPTION;
        for (int second = 0; second < minutes * 60; second++)
        {
            player.time.now += 1000;
            player.get<EnergyManager>().fixedTick();
        }
        player.get<ActiveGame>().clientModel = null;
    }

    /// <summary>The rules in the plainest words.</summary>
    private class Book(long begin)
    {
        private static readonly int[] DAYS = [10, 15, 20, 25, 30, 40, 50];
        private static readonly int[] WEEKS = [60, 70, 80, 100];

        private int coins = 250;
        private int shields = 5;
        private long nextShieldAt;
        /// <summary>
        /// The first question about the box turns this into four hours from then, so a new player
        /// waits for the first filling too.
        /// </summary>
        private long boxFilledAt = long.MaxValue;
        private long lastDay = -1;
        private int streak;
        private long restedUntil = begin;

        public double energy { get; private set; } = 100;
        public int daysCollected { get; private set; }
        public int boxesOpened { get; private set; }
        public int boostersBought { get; private set; }
        public int timesTired { get; private set; }

        public (int, int) stateAt(long now)
        {
            grow(now);
            return (coins, shields);
        }

        public void rest(long now)
        {
            // One point a minute up to 100. Max() drops the negative span left by a clock that was
            // set back, and the count goes on from the new time.
            energy = Math.Min(100, energy + Math.Max(0, now - restedUntil) / (double)MINUTE);
            restedUntil = now;
        }

        public void play(long now, int minutes)
        {
            // Resting goes on during play, so a minute costs 7 - 1 = 6 points. With 60 left, ten
            // minutes tire the player; having started at 0 doesn't count again.
            timesTired += energy > 0 && energy <= minutes * (CONSUMPTION - 1) ? 1 : 0;
            energy = Math.Clamp(energy - minutes * (CONSUMPTION - 1), 0, 100);
            // The minutes at the table are already in the sum above; without this line rest()
            // would credit them once more.
            restedUntil = now;
        }

        public void collectDay(long day)
        {
            // Fails when the checker calls coins due on a local day that isn't later than the last
            // one collected, whatever was done to clock or zone.
            Assert.True(day > lastDay, "coins twice on one day");
            streak = day == lastDay + 1 ? streak + 1 : 1;
            lastDay = day;
            // Days 1 to 7 read the first table, and day 7 gives 50. Days 8 to 13 give 60, day 14
            // gives 70, and from day 28 on it stays at 100.
            coins += streak <= 7 ? DAYS[streak - 1] : WEEKS[Math.Min(4, streak / 7) - 1];
            daysCollected++;
        }

        public long boxWaits(long now)
        {
            // a clock that was set back makes nobody wait longer
            boxFilledAt = Math.Min(boxFilledAt, now + 4 * HOUR);
            return Math.Max(0, boxFilledAt - now);
        }

        public void openBox(long now)
        {
            boxFilledAt = now + 4 * HOUR;
            coins += 20;
            boxesOpened++;
        }

        public void useShield(long now)
        {
            grow(now);
            if (shields == 0)
            {
                // Without stock a use costs 3 coins, or whatever is left if that is less.
                coins = Math.Max(0, coins - 3);
                return;
            }
            // Only the step from 5 to 4 starts the half hour. Below five it is already running,
            // and bought shields above five don't need it.
            if (shields == 5)
            {
                nextShieldAt = now + HOUR / 2;
            }
            shields--;
        }

        public void buyShields(long now)
        {
            grow(now);
            // Needs no lower limit, as it is called only after the real payment was accepted.
            coins -= 12;
            shields += 10;
            boostersBought++;
        }

        private void grow(long now)
        {
            // a clock that was set back makes nobody wait longer
            nextShieldAt = Math.Min(nextShieldAt, now + HOUR / 2);
            // Adds one shield for each half hour passed and stops at five. With 2 shields and the
            // next due 70 minutes ago, those of 70, 40 and 10 minutes ago arrive. A shield due
            // exactly now isn't there yet.
            for (; shields < 5 && nextShieldAt < now; nextShieldAt += HOUR / 2)
            {
                shields++;
            }
        }
    }
}
