/*
 * Registers the client's control classes in the service collection through one chain of part
 * calls; only IntegrityChecker is given a name with it, "integrity_checker".
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>What leads the player from one place to the next.</summary>
public static class ControlParts
{
    public static void addTo(IServiceCollection services) => services
        .part<ProcedureManager>()
        .part<LocalServerConnectProcedure>()
        .part<SinglePlayerConnectProcedure>()
        .part<GameMovesProcedure>()
        .part<OnConnectActionsController>()
        .part<ServerMsgController>()
        .part<KeptSeat>()
        .part<IntegrityChecker>("integrity_checker");
}
