namespace client;

/// <summary>Turns requests of the player into the moves of one game.</summary>
public interface GameMovesSubProcedure
{
    void process(GameMovesProcedureMessage msg);
}
