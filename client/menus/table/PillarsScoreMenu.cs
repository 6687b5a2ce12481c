/*
 * Lays out the standings and the last game in one panel and leaves their drawing to OverallScore
 * and LastGameScore. After initialize, sizeFor must run before show: it decides whether the ends
 * are visible, divides the room between both parts and keeps isMatchOver, which show reads.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>The standings as pillars and, once there is one, the last game. For all games that count nothing but points.</summary>
public class PillarsScoreMenu(ClientSender clientSender, ActiveGame activeGame, UserInfoService userInfoService, InQueue inQueue) : GameScoreMenu
{
    // canvas units; upright the ends of match and game stand below the pillars, lying beside them
    private const int HIGHEST = 1295;
    private const int ALONE = 765;
    private const int GAP = 22;
    private const int LAST_GAME = 390;
    /// <summary>
    /// A height, whereas GameScoreMenu.MATCH_END is the name by which ScoreMenu looks up an object.
    /// </summary>
    private const int MATCH_END = 345;
    private const int LYING_HEIGHT = 660;
    private const int LYING_WIDTH = 1440;
    private const int NARROW = 950;

    private readonly OverallScore overall = new(clientSender, activeGame, userInfoService, inQueue);
    private readonly LastGameScore lastGame = new(userInfoService);
    private SceneObject pillars = null!;
    private SceneObject ends = null!;
    private bool isMatchOver;

    public void initialize(SceneObject holder)
    {
        SceneObject root = MenuMarkup.load("menu/score/pillars", holder);
        pillars = EngineUtil.findObject(root, "overall");
        ends = EngineUtil.findObject(root, "ends");
        overall.initialize(pillars);
        lastGame.initialize(EngineUtil.findObject(root, "last_game"));
    }

    public void localize()
    {
        overall.localize();
        lastGame.localize();
    }

    public Vector2 sizeFor(ClientModel table, bool isMatchOver, bool isPortrait)
    {
        this.isMatchOver = isMatchOver;
        bool hasEnded = isMatchOver || LastGameScore.hasWinner(table.status!.result);
        ends.setActive(hasEnded);
        if (!isPortrait)
        {
            // as high as the frame again, whatever they were upright
            ends.area!.extraSize = ends.area.extraSize with { Y = 0 };
            // The negative extra size gives up the width of the ends and the gap beside them.
            pillars.area!.extraSize = hasEnded ? new Vector2(-ends.area.width - GAP, 0) : Vector2.Zero;
            return new Vector2(hasEnded ? LYING_WIDTH : NARROW, LYING_HEIGHT);
        }
        int height = LAST_GAME + (isMatchOver ? MATCH_END : 0);
        ends.area!.height = height;
        pillars.area!.extraSize = hasEnded ? new Vector2(0, -height - GAP) : Vector2.Zero;
        // After a game this is 765 + 390 + 22 = 1177; at the end of a match the sum of 1522 is cut
        // to 1295.
        return new Vector2(NARROW, hasEnded ? Math.Min(HIGHEST, ALONE + height + GAP) : ALONE);
    }

    public void show(ClientModel table, bool hasOpened, bool isPortrait)
    {
        // Not on a mere refresh, which would close the input while somebody is typing.
        if (hasOpened)
        {
            overall.edit(false);
        }
        lastGame.show(table, isWide: isPortrait || isMatchOver);
        // Points grow only when the menu opens between games; a refresh shows them at once.
        overall.show(table, grows: hasOpened && !activeGame.isActiveAndPlaying);
    }
}
