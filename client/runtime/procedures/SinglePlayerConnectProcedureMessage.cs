/*
 * Carries a game type and a game name, fixed at construction, under the number 504 that the
 * constructor puts into the inherited type.
 */
namespace client;

/// <summary>The player wants a quick game against computers.</summary>
public class SinglePlayerConnectProcedureMessage : ProcedureMessage
{
    public const int TYPE = 504;

    public SinglePlayerConnectProcedureMessage(string gameType, string gameName)
    {
        type = TYPE;
        (this.gameType, this.gameName) = (gameType, gameName);
    }

    public string gameType { get; }
    public string gameName { get; }
}
