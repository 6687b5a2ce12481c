using core;
using engine;

namespace client;

/// <summary>Whoever sits at a friend's table learns for whom he waits, as long as he does.</summary>
public class WaitForOperatorAssistant(AssistantServices services, HintPanel panel) : MenuButtonAssistant("wait_for_operator", services, panel)
{
    /// <summary>Then it shows itself anew; other hints wait until it would have ended.</summary>
    private const int SHOWN_MS = 20000;

    /// <summary>The winner is celebrated first.</summary>
    private const int PODIUM_MS = 8000;
    private const int WAIT_MS = 2000;

    private ClientUser? host => activeGame.clientModel is { } table ? table.user(table.operatorId()) : null;

    protected override long waitBeforeDisplay() => activeGame.clientModel?.status?.gameStatus == CardStatus.FINISHED ? PODIUM_MS : WAIT_MS;

    protected override bool available() => activeGame is { isOperator: false, isActiveAndPlaying: false, seatOnPlace: >= 0, clientModel.code: > 0 }
        && host != null && services.userJourney.isAtTable;

    protected override long display()
    {
        panel.setDescription(Canvas.toScreen(Canvas.size / 2) + units(0, 420), Loc.t("assistant.wait_for_operator", host!.shortName()));
        return SHOWN_MS;
    }
}
