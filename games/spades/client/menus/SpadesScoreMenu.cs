using System.Numerics;
using engine;

namespace client;

/// <summary>The standings as pillars, and the score sheet of every deal.</summary>
public class SpadesScoreMenu(
    ClientSender clientSender, ActiveGame activeGame, UserInfoService userInfoService, InQueue inQueue, SpadesSettingsStorage settings)
    : GameScoreMenu
{
    // canvas units; upright the sheet stands below the standings, lying beside them
    private static readonly Vector2 UPRIGHT = new(950, 1295);
    private static readonly Vector2 UPRIGHT_END = new(950, 1130);
    private static readonly Vector2 LYING = new(1460, 690);

    private readonly OverallScore overall = new(clientSender, activeGame, userInfoService, inQueue)
    {
        pointsSaved = points => settings.spadesPointsToWin = points,
    };
    private readonly SpadesLastGameScoreHandler lastGame = new(userInfoService);
    private SceneObject standings = null!;

    /// <summary>Bids and bags of every deal.</summary>
    public bool isForDuels => true;

    public void initialize(SceneObject holder)
    {
        SceneObject root = MenuMarkup.load("menu/score/spades", holder);
        standings = EngineUtil.findObject(root, "standings");
        overall.initialize(EngineUtil.findObject(root, "overall"));
        lastGame.initialize(EngineUtil.findObject(root, "last_game"));
    }

    public void localize()
    {
        overall.localize();
        lastGame.localize();
    }

    public Vector2 sizeFor(ClientModel table, bool isMatchOver, bool isPortrait)
    {
        // upright there is no room for both, and the sheet names the totals too
        standings.setActive(!(isMatchOver && isPortrait));
        return !isPortrait ? LYING : isMatchOver ? UPRIGHT_END : UPRIGHT;
    }

    public void show(ClientModel table, bool hasOpened, bool isPortrait)
    {
        if (hasOpened)
        {
            overall.edit(false);
        }
        overall.show(table, grows: hasOpened && !activeGame.isActiveAndPlaying);
        lastGame.show((SpadesClientModel)table, hasOpened);
    }
}
