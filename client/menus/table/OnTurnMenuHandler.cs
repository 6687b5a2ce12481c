using System.Numerics;
using engine;

namespace client;

/// <summary>Lights up both edges of the screen while the player is on turn, and hurries him when his time runs out.</summary>
public class OnTurnMenuHandler(ActiveGame activeGame, OnlineConnectionManager onlineConnectionManager)
{
    private const float PULSE_SECONDS = 0.2f;

    private static readonly Vector3 PULSE = new(1.6f, 1, 1);

    private SceneObject section = null!;
    private SceneObject[] edges = [];
    private SceneObject warning = null!;
    private volatile bool isOnTurn;
    private int shown;

    public void initialize(SceneObject menu)
    {
        section = EngineUtil.findObject(menu, "onturn");
        edges = [EngineUtil.findObject(section, "left"), EngineUtil.findObject(section, "right")];
        warning = EngineUtil.findObject(section, "warning");
    }

    /// <summary>Any thread; the next <see cref="update"/> shows it. That is called with every tick.</summary>
    public void changeOnTurn(bool onTurn) => isOnTurn = onTurn;

    public void update()
    {
        // his move may be shown before the next turn is told
        bool isShown = isOnTurn && activeGame.clientModel is { status: { } status, speculatedMoves: var own }
            && status.playerOnTurn == activeGame.seatOnPlace && status.numPlayers > 1 && !own.hasMove() && !isCutOff;
        if (section.activeSelf != isShown)
        {
            section.setActive(isShown);
            shown = -1;
            show(0);
        }
    }

    /// <summary>Nobody may hurry a player who can't play.</summary>
    private bool isCutOff => !activeGame.isOffline && onlineConnectionManager.status != OnlineConnectionStatus.CONNECTED;

    /// <summary>Whole seconds that a seat has used of its turn.</summary>
    public void setTimerValue(int gameId, int player, int seconds)
    {
        if (gameId != activeGame.gameId || player != activeGame.seatOnPlace || activeGame.clientModel is not { } table)
        {
            return;
        }
        int timeout = table.moveTimeout();
        show(TurnTime.urgency(seconds, timeout));
        warning.getBelow<Label>()!.text = Loc.t("game_menu.hurry_up", Math.Max(0, timeout - seconds));
    }

    private void show(int urgency)
    {
        if (shown == urgency)
        {
            return;
        }
        shown = urgency;
        warning.setActive(urgency == 2);
        foreach (SceneObject edge in edges)
        {
            edge.get<Image>()!.color = TurnTime.COLORS[urgency];
            Tweens.cancel(edge);
            edge.localScale = Vector3.One;
            Tweens.scale(edge, PULSE, PULSE_SECONDS).pingPong(4);
        }
    }
}
