using core;
using engine;

namespace client;

/// <summary>Who leads at the table. It opens after every game, with the place in the match for the last one.</summary>
public class ScoreMenu(
    InQueue inQueue, ActiveGame activeGame, CoinManager coinManager, UserInfoService userInfoService, UiMessages uiMessages, Config config)
    : Menu("score_menu", "score_menu")
{
    private const int RESET_COINS = 10;
    private const int MOST_TEAMS = 8;
    private const int LARGEST_TEAM = 4;

    // canvas units: the frame is as high as its rows need
    private const int HEIGHT_PORTRAIT = 480;
    private const int HEIGHT_LANDSCAPE = 350;
    private const int ROW_PORTRAIT = 123;
    private const int ROW_LANDSCAPE = 99;
    private const int GAME_OVER_PORTRAIT = 180;
    private const int GAME_OVER_LANDSCAPE = 144;

    private static readonly (string button, string text)[] BUTTONS =
    [
        ("resume_button", "common.resume"), ("start_game_button", "common.start"), ("home_button", "common.home"),
        ("reset_score_button", "common.reset_score"),
    ];

    private readonly CoinStatus coinStatus = new(coinManager);
    /// <summary>From 1, when the match is over.</summary>
    private int ownPlace;

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", back);
        onClick("resume_button", back);
        onClick("home_button", () => inQueue.post(GameMovesProcedureMessage.exitGame()));
        onClick("reset_score_button", resetScore);
        onClick("start_game_button", () =>
        {
            inQueue.post(GameMovesProcedureMessage.startGame());
            back();
        });
        setText(find("reset_score_button"), "num_coins", RESET_COINS.ToString());
        coinStatus.initialize(root);
    }

    private bool isMatchOver => ownPlace > 0;

    public override void setActive(bool active, int place = 0)
    {
        base.setActive(active, place);
        if (active)
        {
            ownPlace = place;
            find("game_over").setActive(isMatchOver);
            if (isMatchOver)
            {
                showPlace(place);
            }
            update();
        }
    }

    public override void localize()
    {
        setText("title", Loc.t("score.score"));
        foreach ((string button, string text) in BUTTONS)
        {
            setText(button, Loc.t(text));
        }
    }

    public override void update()
    {
        if (!root.activeSelf || activeGame.clientModel is not { status: { } status } table)
        {
            return;
        }
        bool isPlaying = activeGame.isActiveAndPlaying;
        CardModelResult result = status.result;
        find("resume_button").setActive(isPlaying);
        find("start_game_button").setActive(!isPlaying && activeGame.isOperator);
        find("home_button").setActive(!isPlaying);
        // the next match begins at 0 by itself
        find("reset_score_button").setActive(isPlaying && activeGame.isOperator && result.totalPoints.Any(points => points != 0));
        setText("game_over_text", ownPlace == 1 ? Loc.t("game_menu.you_are_the_winner") : $"{Loc.t("game_menu.game_over")} {ownPlace}.");
        setText("points_to_win", Loc.t("score.points_to_win", result.pointsToWin));
        fitHeight(result.numTeams());
        for (int position = 0; position < MOST_TEAMS; position++)
        {
            SceneObject row = find("standing_" + position);
            row.setActive(position < result.numTeams());
            if (row.activeSelf)
            {
                showTeam(row, position, result, table);
            }
        }
    }

    public override void orientationChange(Orientation orientation)
    {
        base.orientationChange(orientation);
        update();
    }

    private void fitHeight(int numTeams) => find("menu_content").area!.height = isPortrait
        ? HEIGHT_PORTRAIT + numTeams * ROW_PORTRAIT + (isMatchOver ? GAME_OVER_PORTRAIT : 0)
        : HEIGHT_LANDSCAPE + (numTeams + 1) / 2 * ROW_LANDSCAPE + (isMatchOver ? GAME_OVER_LANDSCAPE : 0);

    private void showTeam(SceneObject row, int position, CardModelResult result, ClientModel table)
    {
        int team = result.teamOnPosition(position);
        int points = result.teamTotalPoints(team);
        int won = result.teamLastGamePoints(team);
        PlayerInfo?[] members = [.. Enumerable.Range(0, result.numPlayers).Where(seat => result.findTeam(seat) == team).Select(table.playerInfo)];
        for (int i = 0; i < LARGEST_TEAM; i++)
        {
            SceneObject picture = EngineUtil.findObject(row, "member_" + i);
            picture.setActive(i < members.Length);
            if (i < members.Length && members[i] is { } member)
            {
                userInfoService.adjustProfileImage(picture, member.imageId, member.frame);
            }
        }
        bool isOwn = table.ownSeatOnPlace() is >= 0 and var seat && result.findTeam(seat) == team;
        row.get<Image>()!.frame = isOwn ? "row_sand" : "row";
        setText(row, "rank", $"{1 + Enumerable.Range(0, result.numTeams()).Count(other => result.teamTotalPoints(other) > points)}");
        setText(row, "username", members is [{ } single] ? single.name ?? "" : "");
        setText(row, "won", won > 0 ? $"+{won}" : "");
        setText(row, "points", $"{points}");
        EngineUtil.findObject(row, "progress").get<Image>()!.fillAmount =
            result.pointsToWin > 0 ? Math.Clamp((float)points / result.pointsToWin, 0, 1) : 0;
    }

    /// <summary>The reward is paid at once, so that nobody can lose it by leaving.</summary>
    private void showPlace(int place)
    {
        bool hasWon = place == 1;
        int coins = hasWon ? reward() : 0;
        find("place_sign").setActive(hasWon);
        find("reward").setActive(coins > 0);
        setText(find("reward"), "num_coins", $"+{coins}");
        if (coins > 0)
        {
            coinManager.grant(coins);
        }
    }

    /// <summary>Short matches pay less.</summary>
    private int reward()
    {
        int coins = config.clientConfig.freeCoinsConfig?.quickGameReward ?? 0;
        if (activeGame.clientModel?.status is { result: var result } && result.pointsToWin < result.defaultPointsToWin())
        {
            coins /= result.pointsToWin < result.defaultPointsToWin() / 5 ? 10 : 2;
        }
        return coins;
    }

    private void resetScore()
    {
        if (coinManager.numCoins() < RESET_COINS)
        {
            uiMessages.show(Loc.t("reward_menu.not_enough_coins"));
            return;
        }
        coinManager.use(RESET_COINS);
        inQueue.post(GameMovesProcedureMessage.resetScore());
    }

    private void back() => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
}
