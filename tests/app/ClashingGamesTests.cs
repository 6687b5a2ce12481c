/*
 * Checks that two games which share a key, a type name or a number can't be started together. Each
 * case pairs the Septica classes with a copy that has kept one such value, and runs the start that
 * should refuse it. The Copy classes below are the least that compiles, and clash only where a
 * case needs it.
 */
using art;
using client;
using core;
using Microsoft.Extensions.DependencyInjection;
using septica;
using SkiaSharp;
using Xunit;

namespace tests;

/// <summary>Whoever starts a game from a copy of another must hear what he forgot to rename.</summary>
public class ClashingGamesTests
{
    /// <summary>
    /// Each row holds the shared value, the two classes that claim it, and the start as a lambda,
    /// so that its exception is thrown inside the test and not while the rows are built.
    /// </summary>
    public static TheoryData<string, string, string, Action> clashes => new()
    {
        { "menu/missions/icons/avoid_points", "art.SepticaArt", "tests.CopyArt", () => _ = new Art(new SepticaArt(), [new SepticaArt(), new CopyArt()]) },
        { "septica", "septica.SepticaModelConfig", "tests.CopyConfig", () => _ = new GameConfigs([new Septica()], "septica", new CopyGame()) },
        { "400", "septica.SepticaMoveSerializer", "tests.CopyMoveSerializer", () => startServer(new CopyRules { hasMove = true }) },
        { "750", "septica.SepticaObjectiveProcessor", "tests.CopyProcessor", () => startServer(new CopyRules { hasObjective = true }) },
    };

    [Theory]
    [MemberData(nameof(clashes))]
    public void theStartStopsAndNamesBothGamesAndWhatTheyShare(string shared, string first, string second, Action start)
    {
        // Throws accepts this exact exception type only, so a failure of another kind doesn't pass
        // as a detected clash.
        string message = Assert.Throws<InvalidOperationException>(start).Message;
        Assert.All([shared, first, second], name => Assert.Contains(name, message));
    }

    /// <summary>
    /// New pools for each call keep one case from registering into the next.
    /// </summary>
    private static void startServer(GameRules copy) =>
        LocalServerInitializer.initialize([new SepticaRules(), copy], new SerializersPool(), new MissionsFactory(new core.Timer()));
}

/// <summary>
/// Its one icon has a path that SepticaArt uses too, while folder and other pictures add no further
/// clash.
/// </summary>
public class CopyArt : GameArt
{
    public override string folder => "game_specific/copy/";
    public override Func<SKBitmap>[] shownCards => [];
    protected override IEnumerable<(string, Func<SKBitmap>)> ownPictures() => [];
    protected override IEnumerable<(string, Func<SKBitmap>)> missionIcons() => [("menu/missions/icons/avoid_points", () => new SKBitmap())];
}

public class CopyGame() : KnownGame(new CopyRules())
{
    public override QuickGame[] quickGames => [];
    public override void addTo(IServiceCollection services) { }
    public override SampleTable sampleTable(QuickGame game, int seats, int ownCards) => throw new NotSupportedException();
}

/// <summary>
/// Inherits everything, the game type "septica" included, so only the class name differs.
/// </summary>
public class CopyConfig : SepticaModelConfig;

/// <summary>
/// Both switches are false unless a case sets one, so a server start meets just the clash under
/// test.
/// </summary>
public class CopyRules : GameRules
{
    public bool hasMove { get; init; }
    public bool hasObjective { get; init; }
    public override IReadOnlyList<CardModelConfig> gameTypes { get; } = [new CopyConfig()];

    public override void registerMessages(SerializersPool pool)
    {
        if (hasMove)
        {
            pool.registerAll(new CopyMoveSerializer(pool));
        }
    }

    public override void registerMissions(MissionObjectiveProcessorPool processors, MissionsFactory factory)
    {
        if (hasObjective)
        {
            processors.register(new CopyProcessor());
        }
    }

    public override ServerGameCreator creatorOf(CardModelConfig type, GlobalUsers users, MessageSender sender, Config config, core.Timer timer) =>
        throw new NotSupportedException();
}

/// <summary>
/// Takes the type number of Septica's own move instead of a new one.
/// </summary>
public class CopyMoveSerializer(SerializersPool pool)
    : RecordSerializer<PlayerMove>(SepticaMove.SEPTICA_MOVE_TYPE, pool, new Fields<PlayerMove>().wrapped(PlayerMove.PLAYER_MOVE_TYPE));

public class CopyProcessor : MissionObjectiveProcessor
{
    /// <summary>
    /// Borrowed from Septica's first objective, so the pool finds that number taken when this is
    /// registered second.
    /// </summary>
    public override int type() => SepticaObjective.ALL[0].type;
    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move) => new();
}
