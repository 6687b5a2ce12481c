using core;

namespace tests;

/// <summary>Somebody made up who sits in a room and plays there without haste.</summary>
public sealed class SampleGuest : IDisposable
{
    private const int THINKING_MS = 1500;

    private readonly WireClient client;
    private volatile bool isGone;

    public SampleGuest(FullPeer peer, int room, int seat, ClientUser person)
    {
        client = new WireClient(peer);
        client.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg());
        client.ask<ResultMessage>(new UserInfoServerMsg { user = person });
        var player = new SlowPlayer(client, room, seat);
        new Thread(() => play(player)) { IsBackground = true }.Start();
    }

    public void Dispose()
    {
        isGone = true;
        client.Dispose();
    }

    private void play(SlowPlayer player)
    {
        while (!isGone)
        {
            try
            {
                player.playUntil<Message>(_ => isGone);
            }
            catch (OperationCanceledException)
            {
                // the others think for long
            }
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
