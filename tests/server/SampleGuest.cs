using core;
using Xunit.Sdk;

namespace tests;

/// <summary>Somebody made up who sits in a room and plays there without haste.</summary>
public sealed class SampleGuest : IDisposable
{
    private const int THINKING_MS = 1500;
    private const int GOODBYE_MS = 500;

    private volatile bool isGone;

    public SampleGuest(FullPeer peer, int room, int seat, ClientUser person) => new Thread(() =>
    {
        while (!isGone)
        {
            try
            {
                visit(peer, room, seat, person);
            }
            catch (Exception exception) when (exception is OperationCanceledException or XunitException or InvalidOperationException)
            {
                // he has lost his seat, or the thread of the game: he comes anew
            }
        }
    }) { IsBackground = true }.Start();

    public void Dispose() => isGone = true;

    private void visit(FullPeer peer, int room, int seat, ClientUser person)
    {
        using var client = new WireClient(peer);
        client.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg());
        client.ask<ResultMessage>(new UserInfoServerMsg { user = person });
        try
        {
            new SlowPlayer(client, room, seat).playUntil<Message>(_ => isGone);
        }
        finally
        {
            // so that his seat is free when he comes back
            client.leave();
            Thread.Sleep(GOODBYE_MS);
        }
    }

    private class SlowPlayer(WireClient client, int room, int seat) : WirePlayer(client, room, seat)
    {
        protected override Move nextMove()
        {
            Thread.Sleep(THINKING_MS);
            return base.nextMove();
        }
    }
}
