using engine;

namespace client;

/// <summary>The standings as pillars and, once there is one, the last game. For all games that count nothing but points.</summary>
public class PillarsScoreMenu(ClientSender clientSender, ActiveGame activeGame, UserInfoService userInfoService) : GameScoreMenu
{
    // canvas units; lying, both stand side by side
    private const int UPRIGHT_HEIGHT = 465;
    private const int LAST_GAME_HEIGHT = 342;
    private const int LYING_HEIGHT = 396;

    private readonly OverallScore overall = new(clientSender, activeGame, userInfoService);
    private readonly LastGameScore lastGame = new(userInfoService);
    private Layout panels = null!;

    public void initialize(SceneObject holder)
    {
        SceneObject root = MenuMarkup.load("menu/score/pillars", holder);
        panels = root.get<Layout>()!;
        overall.initialize(EngineUtil.findObject(root, "overall"));
        lastGame.initialize(EngineUtil.findObject(root, "last_game"));
    }

    public void localize()
    {
        overall.localize();
        lastGame.localize();
    }

    public int show(ClientModel table, bool hasOpened, bool isPortrait)
    {
        if (hasOpened)
        {
            overall.edit(false);
        }
        overall.show(table, grows: hasOpened && !activeGame.isActiveAndPlaying);
        bool hasLastGame = lastGame.show(table);
        panels.columns = hasLastGame && !isPortrait ? 2 : 1;
        return isPortrait ? UPRIGHT_HEIGHT + (hasLastGame ? LAST_GAME_HEIGHT : 0) : LYING_HEIGHT;
    }
}
