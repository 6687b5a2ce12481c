/*
 * Checks, in the client's own scene, that a two-seat offline game shows its state, its card design
 * and its hand correctly. The constructor waits until the table is playable, and Dispose ends the
 * player after each test. A test changes the table's status or builds a move, hands it to the
 * client's game processing through tell, and then polls the scene with waitFor, because the scene
 * follows with a delay.
 */
using System.Numerics;
using client;
using crazyeights;
using engine;
using Xunit;

namespace tests;

/// <summary>What lies on the table beside the hands.</summary>
[Collection("client")]
public sealed class CrazyEightsTableTests : IDisposable
{
    private readonly OfflinePlayer player = new(CrazyEightsModelConfig.TYPE, 2);

    public CrazyEightsTableTests() => player.waitForPlayable();

    public void Dispose() => player.Dispose();

    private GuiModel shown => player.get<ActiveGame>().guiModel!;

    [Fact]
    public void itShowsColourDirectionAndStackAndAShieldIsUsedUp()
    {
        var status = (CrazyEightsStatus)player.table!.status!;
        TimedItem shield = player.get<TimedItems>().shield();
        int shields = shield.available();
        string color = status.currentColor == "B" ? "Y" : "B";
        // The sense of rotation is measured before the status changes, so the test compares two
        // signs and needs no knowledge of which one means forward.
        int direction = turnOfArrows();

        (status.currentColor, status.stackedCards, status.direction) = (color, 6, -status.direction);
        tell(new CrazyEightsDrawCardMove { draws = { new CrazyEightsDraw { drawer = 0, shield = 2 } } });
        player.waitFor(() => EngineUtil.findObject(shown.table, "surface").get<MeshRenderer>()!.material.mainTexture!.name.EndsWith("_" + color));
        Assert.Contains(shown.table.children, part => part.activeSelf && part.getBelow<SceneText>()?.text == "+6");
        Assert.Equal(-direction, turnOfArrows());
        player.waitFor(() => shield.available() == shields - 2);
    }

    [Fact]
    public void aChosenDesignAndAnUprightWindowReachTheCardsThatLieThere()
    {
        GuiCardBox hand = shown.playerCards(0);
        var more = new CrazyEightsDraw { drawer = 0 };
        // Six green cards that the hand lacks are added, so that no card is there twice.
        more.cards.AddRange(Enumerable.Range(1, 12).Select(number => "0G" + number).Except(player.table!.playerCards(0).cards).Take(6));
        tell(new CrazyEightsDrawCardMove { draws = { more } });
        player.waitFor(() => hand.cards.Count >= 13);

        player.open("settings");
        OfflinePlayer.press(OfflinePlayer.menu("settings_list").find("crazy_eights_card_set")!, "set1");
        player.waitFor(() => new[] { hand, shown.dealCards(), shown.bottomCards() }.SelectMany(box => box.cards)
            .All(card => card.root.find("front")!.get<MeshRenderer>()!.material.mainTexture!.name.Contains("/set1/")));

        Screen.resize(720, 1280);
        try
        {
            // each with both edges
            player.waitFor(() => hand.cards.TrueForAll(card => new[] { -2.7f, 2.7f }.All(
                edge => Camera.main!.worldToScreen(Vector3.Transform(new Vector3(edge, 0, 0), card.root.worldMatrix)).X is > 0 and < 720)));
        }
        finally
        {
            // The window size is static state, so it is put back even when the wait fails.
            Screen.resize(1280, 720);
        }
    }

    /// <summary>
    /// The move carries the table's own status object, so changes made to it before the call travel
    /// with the move.
    /// </summary>
    private void tell(CrazyEightsMove move)
    {
        (move.gameId, move.place, move.status) = (player.table!.gameId, 0, player.table.status);
        player.get<ClientGames>().process(move, player.table.serverId);
    }

    /// <summary>1 or -1.</summary>
    private int turnOfArrows()
    {
        SceneObject arrow = EngineUtil.findObject(shown.table, "crazyeights_direction");
        Vector3 ahead() => Vector3.Transform(Vector3.UnitX, arrow.localRotation);
        Vector3 before = ahead();
        player.waitFor(() => ahead() != before);
        // The cross product of two headings points up or down with the sense of rotation, provided
        // the arrow made less than half a turn between them.
        return Math.Sign(Vector3.Cross(before, ahead()).Y);
    }
}
