/*
 * Joins the rules of one table to the server's model, and carries changed settings into the result
 * that the score is kept in.
 */
using core;

namespace spades;

public class SpadesServerGameModel(
    ServerGameLifecycleParams lifecycleParams, SpadesGame rules, GlobalUsers globalUsers, GeneralConfig generalConfig, Timer timer)
    : CardServerGameModel(lifecycleParams, rules, globalUsers, generalConfig, new MovesPlayedInGame(timer), timer)
{
    public SpadesGame spadesGame => (SpadesGame)game;

    /// <summary>A mission counts tricks, not cards.</summary>
    public override bool isMoveAttempt(Move move) => move is SpadesDropCardMove { cardsTaker: >= 0 };

    protected override void settingsChanged()
    {
        SpadesSettings chosen = spadesGame.spadesModel().spadesSettings();
        SpadesModelResult result = spadesGame.spadesModel().spadesStatus().spadesResult();
        result.penalizeBags = chosen.penalizeBags;
        if (chosen.pointsToWin > 0)
        {
            // A goal that would end the match at once is not taken: if 500 holds and 200 is
            // already reached, the setting goes back to 500 and the assignment below changes
            // nothing.
            if (result.isEndedBy(chosen.pointsToWin))
            {
                // everybody is told what holds
                chosen.pointsToWin = result.pointsToWin;
            }
            result.pointsToWin = chosen.pointsToWin;
        }
    }
}
