using System.Numerics;
using client;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>What mouse or finger must do until a card of the own hand is played.</summary>
[Collection("client")]
public sealed class HandGesturesTests : IDisposable
{
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2);
    private readonly GuiCard card;
    private readonly Vector2 place;

    public HandGesturesTests()
    {
        player.waitForPlayable();
        card = player.playable[0];
        pause();
        // its neighbour may cover the middle of it
        Vector3 seen = Camera.main!.worldToScreen(Vector3.Transform(new Vector3(2, 0, 0), card.root.worldMatrix));
        place = new Vector2(seen.X, seen.Y);
        player.waitFor(() => Picking.pick(Camera.main, place)?.parent == card.root);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void aCardIsDraggedALongWayUp()
    {
        foreach ((int right, int up) in new[] { (0, 95), (300, 40) })
        {
            drag(right, up);
            pause();
            Assert.False(isPlayed);
        }
        drag(0, 105);
        player.waitFor(() => isPlayed);
    }

    [Fact]
    public void orTappedTwiceInAHurry()
    {
        for (int tap = 0; tap < 2; tap++)
        {
            Input.tap(place);
            pause();
            Assert.False(isPlayed);
        }
        Input.tap(place);
        Input.tap(place);
        player.waitFor(() => isPlayed);
    }

    private bool isPlayed => player.get<ActiveGame>().guiModel!.bottomCards().cards.Contains(card);

    private void drag(int right, int up) => Input.drag(place, place + new Vector2(right, up) * Canvas.pixelsPerUnit);

    /// <summary>Too long for a second tap to belong to the first; whatever moved has come to rest.</summary>
    private void pause()
    {
        player.waitFor(() => !Input.isPlaying);
        double now = Application.playerSeconds;
        player.waitFor(() => Application.playerSeconds > now + 0.6);
    }
}
