/*
 * Points at a playable card that would advance a mission objective. ALL holds one rule per kind of
 * objective, and each instance serves one entry: isHelpedWith matches the objective to the entry's
 * kind, then findObjectiveCard applies the entry's rule to the valid drops.
 */
using core;
using crazyeights;
using engine;

namespace client;

/// <summary>Knows which cards serve the objectives of both games.</summary>
public class CrazyEightsObjectiveAssistant(
    CrazyEightsObjectiveAssistant.Help help, AssistantServices services, ClientLocalMissionPool missionPool, CrazyEightsTurn turn)
    : MissionObjectiveAssistant(help.name, services, missionPool)
{
    /// <summary>
    /// The rules see only cards that may be played, so they test just the objective. With red in
    /// play, a blue card that fits by its number serves the colour change, while a wild card is
    /// left out.
    /// </summary>
    public static readonly Help[] ALL =
    [
        // with stacking the next one answers instead of being skipped
        new("ce_skip_objective", ObjectiveKind.Skip, (card, table, _) =>
            table.settings is CrazyEightsSettings { stackCards: false } && CrazyEightsCard.isStackingCard(card.hash)),
        new("ce_wild_cards_objective", ObjectiveKind.WildCards, (card, _, _) => card.isWild),
        new("ce_attack_objective", ObjectiveKind.AttackCards, (card, _, _) => CrazyEightsCard.isStackingCard(card.hash)),
        new("ce_change_color_objective", ObjectiveKind.ChangeColor, (card, table, _) =>
            !card.isWild && card.suit != (table.status as CrazyEightsStatus)?.currentColor),
        new("ce_color_cards_objective", ObjectiveKind.ColorCards, (card, _, objective) =>
            !card.isWild && card.suit == (objective as MissionColorObjective)?.color),
    ];

    public record Help(string name, ObjectiveKind kind, Func<CrazyEightsCard, ClientModel, MissionObjective, bool> isCardValid);

    protected override bool isHelpedWith(MissionObjective objective) => CrazyEightsObjective.kindOf(objective.objectiveType) == help.kind;

    /// <summary>
    /// Takes the first fitting card in hand order. The model is there whenever the rule runs, since
    /// validDrops is empty without one. Null means there is nothing to point at.
    /// </summary>
    protected override SceneObject? findObjectiveCard(MissionObjective objective) =>
        turn.validDrops().Find(card => help.isCardValid(card, activeGame.clientModel!, objective)) is { } card
            ? activeGame.guiModel?.playerCards(activeGame.seatOnPlace).findCardByHash(card.hash)?.root
            : null;
}
