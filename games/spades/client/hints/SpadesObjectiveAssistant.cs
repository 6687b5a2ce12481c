/*
 * Points out a card in the player's hand that helps with a mission. Each Help joins a group of
 * objective types with a test for a card, and one assistant is created per Help. The test is put
 * to the valid moves from SpadesTurn, and the first card that passes is looked up in the hand on
 * screen.
 */
using core;
using engine;
using spades;

namespace client;

/// <summary>Knows which cards serve the objectives of the game.</summary>
public class SpadesObjectiveAssistant(
    SpadesObjectiveAssistant.Help help, AssistantServices services, ClientLocalMissionPool missionPool, SpadesTurn turn)
    : MissionObjectiveAssistant(help.name, services, missionPool)
{
    private const int LOWEST = 2;

    public static readonly Help[] ALL =
    [
        new("spades_win_hand_objective", [SpadesObjectives.WIN_HANDS, SpadesObjectives.TEAM_WIN_HANDS], (card, turn, _) => turn.isLikelyToWin(card)),
        new("spades_avoid_win_hand_objective", [SpadesObjectives.AVOID_WINNING_HANDS],
            (card, turn, _) => card.number == LOWEST || !turn.canWin(card)),
        new("spades_break_spades_objective", [SpadesObjectives.BREAK_THE_SPADES, SpadesObjectives.TEAM_BREAK_THE_SPADES],
            (card, turn, _) => turn.breaksSpades(card)),
        new("spades_take_suit_objective", [SpadesObjectives.TAKE_SUIT, SpadesObjectives.TEAM_TAKE_SUIT],
            (card, turn, objective) => card.suit == (objective as MissionColorObjective)?.color && turn.isLikelyToWin(card)),
    ];

    public record Help(string name, int[] objectives, Func<Card, SpadesTurn, MissionObjective, bool> isCardValid);

    protected override bool isHelpedWith(MissionObjective objective) => help.objectives.Contains(objective.objectiveType);

    /// <summary>
    /// Null if no valid move passes the test, which includes the time when the player is not on
    /// turn, or if the card is not found on screen.
    /// </summary>
    protected override SceneObject? findObjectiveCard(MissionObjective objective) =>
        turn.validMoves().Find(card => help.isCardValid(card, turn, objective)) is { } card
            ? activeGame.guiModel?.playerCards(activeGame.seatOnPlace).findCardByHash(card.hash)?.root
            : null;
}
