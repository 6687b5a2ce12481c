namespace client;

/// <summary>Drags the card that a strong player would play, until the player has played one himself.</summary>
public class DropCardAssistant(GameConfig edition, AssistantServices services, HintPanel panel, TableHand hand, OwnTurn turn)
    : WorldSpaceAssistant(edition.mainGame + "_drop_card", services, panel, hand)
{
    protected override long waitBeforeDisplay() => 2000;

    protected override bool available() =>
        !used && !services.userActions.hasUserTakenAction(name) && turn.hasValidDrop && services.userJourney.isAtTable;

    protected override long display() => dropOwnCard(turn.bestCard(), Loc.t("assistant.throw_card")) ? 4000 : 0;
}

/// <summary>What this hint must know of the player's own turn; each game has its own.</summary>
public interface OwnTurn
{
    /// <summary>The player is on turn and can play a card.</summary>
    bool hasValidDrop { get; }

    /// <summary>What a strong player would play now; null when there is nothing to play.</summary>
    string? bestCard();
}
