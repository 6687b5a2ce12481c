/*
 * Runs client and server from one service container and plays Crazy Eights matches one after the
 * other through the client's own message queue. The constructor starts both, connects them and
 * waits until the player has a seat; measureMemory then repeats playMatch on that same client and
 * prints what is in use. The frames advance only inside advanceUntil, so every wait for a change
 * must go through it. Each match ends by pressing the button that leads to the next one.
 */
using System.Diagnostics;
using app;
using client;
using core;
using crazyeights;
using engine;
using Microsoft.Extensions.DependencyInjection;
using tests;

/// <summary>
/// Plays short matches with the whole client and its server, much faster than a person, and tells what memory they leave
/// behind. Budget: after 200 matches as much is in use as after 5.
/// </summary>
public sealed class ClientMatches
{
    private const int TIMES_AS_FAST = 100;
    private const int SEATS = 4;
    private const int REPORTS = 8;
    private const double LOOKING_SECONDS = 1;

    private readonly ServiceProvider services;
    /// <summary>
    /// Kept between waits, so the time spent between two calls of advanceUntil is part of the next
    /// frame.
    /// </summary>
    private long lastFrame = Stopwatch.GetTimestamp();
    /// <summary>
    /// In Application.seconds. It moves along while the player cannot act, so the pause before a
    /// move counts from the start of his turn.
    /// </summary>
    private double lookedSince;

    private ClientMatches()
    {
        Application.speed = Speed.factor = TIMES_AS_FAST;
        Resources.source = Games.artOf("crazy_eights");
        Logger.sink = null;
        Stage.build();
        services = ClientComponent.build(tests.Editions.CRAZY_EIGHTS, new MemoryStore(), new ResourceTexts());
        (Server server, Client client) = (get<ServerComponent>().server(), get<Client>());
        server.start();
        client.start();
        server.serverGames.createFixedGame(
            CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE, SEATS, ServerGameLifecycleParams.LOCAL);
        client.connectToLocalServer();
        Application.fixedTick.add(client.fixedTick);
        // The pattern matches exactly one game on the server, and the client must know its own
        // user there before it asks to play.
        advanceUntil(() => get<ServerGameInfos>().gamesOnServer(0) is [var table]
            && get<ClientGames>().clientModelById(new(0, table.id)) is { ownUserId: >= 0 });
        post(new SinglePlayerConnectProcedureMessage(CrazyEightsModelConfig.TYPE, CrazyEightsModelConfig.TYPE));
        advanceUntil(() => table?.ownSeatOnPlace() >= 0);
    }

    /// <summary>
    /// Looked up anew each time, and null until a game is active.
    /// </summary>
    private ClientModel? table => get<ActiveGame>().clientModel;
    private CrazyEightsStatus status => (CrazyEightsStatus)table!.status!;

    public static void measureMemory(int matches)
    {
        // Taken after the constructor has run, so the start is not counted. The allocated bytes
        // are those of this thread alone, so both readings must be made on the thread that
        // advances the frames.
        var player = new ClientMatches();
        (double begin, long allocated) = (Application.seconds, GC.GetAllocatedBytesForCurrentThread());
        for (int played = 1; played <= matches; played++)
        {
            player.playMatch();
            // Of 200 matches it reports the 5th and every 25th. Below 8 matches the division gives
            // 0, and Math.Max turns that into a report after each match instead of a division by
            // zero.
            if (played == 5 || played % Math.Max(1, matches / REPORTS) == 0)
            {
                // Garbage is collected first, so only what is still referenced counts. The last
                // figure divides bytes by game seconds and frame rate: 1,200,000 bytes in 20
                // seconds at 60 frames would be 1000.
                Console.WriteLine($"{played} matches: {GC.GetTotalMemory(forceFullCollection: true) / 1024} KB in use, "
                    + $"{Environment.WorkingSet / 1024 / 1024} MB taken, {objects(Scene.roots)} objects in the scene, "
                    + $"{(GC.GetAllocatedBytesForCurrentThread() - allocated) / (Application.seconds - begin) / Application.FRAMES_PER_SECOND:0} bytes "
                    + "allocated for each frame a player would see");
            }
        }
    }

    private void playMatch()
    {
        advanceUntil(() => status.isGameActiveAndPlaying());
        // whoever wins the first game wins the match
        get<ClientSender>().sendMessage(new ModifyGameMove(1) { gameId = table!.gameId }, 0);
        // This condition also plays: it is checked once before each frame and makes a move when
        // the player has looked long enough. A speculated move still waiting for its answer counts
        // as not being on turn, so no second move is posted over it.
        advanceUntil(() =>
        {
            bool isOnTurn = status.playerOnTurn == table!.ownSeatOnPlace() && status.waitingForMove() && !table.speculatedMoves.hasMove();
            if (!isOnTurn)
            {
                lookedSince = Application.seconds;
            }
            else if (Application.seconds > lookedSince + LOOKING_SECONDS)
            {
                // A turn can take several moves, such as drawing and then passing, and each gets
                // its own pause.
                lookedSince = Application.seconds;
                play();
            }
            return !status.isGameActiveAndPlaying();
        });
        advanceUntil(() => EngineUtil.findInMenu("score_menu").activeSelf);
        EngineUtil.findObject(EngineUtil.findInMenu("score_menu"), "start_game_button").get<Button>()!.clicked.invoke();
    }

    private void play()
    {
        GuiCard? card = get<ActiveGame>().guiModel!.playerCards(table!.ownSeatOnPlace()).cards.Find(each => each.droppable);
        if (card != null)
        {
            post(GameMovesProcedureMessage.crazyEightsDropCard(card.hash, card.hash[1..2]));
            // The colour is posted right behind the card, without waiting for an answer, so the
            // queue must keep this order.
            if (CrazyEightsCard.changesColor(card.hash))
            {
                post(GameMovesProcedureMessage.crazyEightsColor("R"));
            }
        }
        else
        {
            // With nothing to drop it draws first. If the drawn card does not help either, the
            // next look finds the status after a draw and passes.
            post(status.gameStatus == CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW
                ? GameMovesProcedureMessage.crazyEightsPass()
                : GameMovesProcedureMessage.crazyEightsDrawCard());
        }
    }

    private void advanceUntil(Func<bool> condition)
    {
        while (!condition())
        {
            Thread.Sleep(1);
            double passed = Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
            lastFrame = Stopwatch.GetTimestamp();
            Application.advance(passed);
        }
    }

    private T get<T>() where T : notnull => services.GetRequiredService<T>();
    private void post(Message message) => get<InQueue>().post(message);
    /// <summary>
    /// Counts each object together with all below it: a root with two leaves gives 3.
    /// </summary>
    private static int objects(IEnumerable<SceneObject> all) => all.Sum(each => 1 + objects(each.children));
}
