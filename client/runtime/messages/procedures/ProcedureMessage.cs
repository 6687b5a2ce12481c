using core;

namespace client;

/// <summary>A request that some part of the client makes of the whole.</summary>
public class ProcedureMessage : Message
{
    public const int PROCEDURE_MESSAGE_TYPE = 500;

    public ProcedureMessage() => type = PROCEDURE_MESSAGE_TYPE;
}
