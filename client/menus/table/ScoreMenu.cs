/*
 * Surrounds the score panels of a game with the buttons and texts that fit the player's situation,
 * and sizes the whole to its content. initialize has the panels loaded and finds the place for the
 * end of the match. opened keeps whether the match is over and then refreshes, as update does
 * later without a request. refresh reads the active table, sets buttons and texts, asks the
 * GameScoreMenu for its size and lets it draw.
 */
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>The score of the table. It opens after every game, with the place in the match for the last one.</summary>
public class ScoreMenu(
    InQueue inQueue, ActiveGame activeGame, CoinStatus coinStatus, CoinPayment coinPayment, PricingManager pricingManager,
    GameScoreMenu points, GameOverHandler gameOver, MultiplayerUtil multiplayerUtil) : Menu("score_menu", "score_menu")
{
    private const string RESET = "reset_score";
    private const int RESET_COINS = 10;

    // canvas units, upright and lying: the frame is as large as what it shows
    private static readonly (int upright, int lying) FRAME_HEIGHT = (365, 264);
    /// <summary>
    /// Added only when the panels have no place of their own for the end of the match.
    /// </summary>
    private static readonly (int upright, int lying) GAME_OVER_HEIGHT = (335, 270);

    private static readonly (string button, string text)[] BUTTONS =
    [
        ("resume_button", "common.resume"), ("start_game_button", "common.start"), ("home_button", "common.home"),
        ("reset_score_button", "common.reset_score"),
    ];

    private SceneObject? matchEnd;
    private bool isMatchOver;

    private int resetCoins => pricingManager.coins(RESET, RESET_COINS);

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", back);
        onClick("resume_button", back);
        onClick("home_button", multiplayerUtil.goHome);
        onClick("reset_score_button", resetScore);
        onClick("start_game_button", () =>
        {
            inQueue.post(GameMovesProcedureMessage.startGame());
            back();
        });
        coinStatus.initialize(root);
        // Must come before the search for MATCH_END, which may lie in what this loads.
        points.initialize(find("panels"));
        matchEnd = find("panels").find(GameScoreMenu.MATCH_END);
        if (matchEnd != null)
        {
            find("game_over").setParent(matchEnd, keepWorldPose: false);
        }
        gameOver.initialize(find("game_over"));
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        // Kept for later updates, which bring no request, and set before refresh reads it.
        isMatchOver = request.intParam1 > 0;
        gameOver.adjust(request.intParam1);
        refresh(hasOpened: true);
    }

    protected override void closed() => gameOver.collect();

    public override void localize()
    {
        setText("title", Loc.t("score.score"));
        foreach ((string button, string text) in BUTTONS)
        {
            setText(button, Loc.t(text));
        }
        setText("public_game_text", Loc.t("game_menu.the_game_will_start_shortly"));
        points.localize();
        gameOver.localize();
    }

    public override void update() => refresh(hasOpened: false);

    private void refresh(bool hasOpened)
    {
        // Without a status the menu stays as it was; the panels rely on one being there.
        if (activeGame.clientModel is not { status: { } status } table)
        {
            return;
        }
        bool isPlaying = activeGame.isActiveAndPlaying;
        bool decides = activeGame.decidesOnGames;
        find("resume_button").setActive(isPlaying);
        // among strangers the next game begins by itself
        bool isPublic = table.purpose == Purpose.MULTIPLAYER;
        find("start_game_button").setActive(!isPlaying && decides && !isPublic);
        find("public_game_text").setActive(!isPlaying && isPublic);
        // at a friend's table the guests wait for him
        ClientUser? host = !isPlaying && !decides && table.purpose == Purpose.WITH_FRIENDS ? table.user(table.operatorId()) : null;
        find("host_text").setActive(host != null);
        setText("host_text", host == null ? "" : Loc.t("assistant.wait_for_operator", host.shortName()));
        find("home_button").setActive(!isPlaying);
        // after a match the next one begins at 0 by itself
        find("reset_score_button").setText("num_coins", resetCoins.ToString());
        // Offered only while there is a score to clear: with all points at 0 the coins would buy
        // nothing.
        find("reset_score_button").setActive(
            decides && !status.result.hasTotalWinner() && status.result.totalPoints.Any(points => points != 0));
        matchEnd?.setActive(isMatchOver);
        // The size comes first, because show may fit its content to the stage it finds and use
        // what sizeFor has kept.
        Vector2 size = points.sizeFor(table, isMatchOver, isPortrait);
        // Lying, panels of 660 give 660 + 264 = 924, and 1194 when the end of the match has to
        // stand outside them.
        size.Y += inUnits(FRAME_HEIGHT) + (isMatchOver && matchEnd == null ? inUnits(GAME_OVER_HEIGHT) : 0);
        find("menu_content").area!.size = size;
        points.show(table, hasOpened, isPortrait);
    }

    private void resetScore()
    {
        // The reset is posted only when pay returns true. The price comes from the same property
        // as the number on the button.
        if (coinPayment.pay(RESET, resetCoins, GamesPersister.STORAGE_KEY))
        {
            inQueue.post(GameMovesProcedureMessage.resetScore());
        }
    }

    private void back() => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
}
