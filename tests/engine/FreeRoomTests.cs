/*
 * Asks FreeRoom where a message of 400x80 can lie without hiding what a menu shows. The menu is
 * parsed first, then find() gets the size and the wanted place and returns the lower left corner
 * of the place it chose. take() marks a place as used for later calls on the same FreeRoom.
 * Numbers are canvas units in a window of 1920x1080.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class FreeRoomTests : IDisposable
{
    private static readonly Vector2 SIZE = new(400, 80);
    /// <summary>
    /// The corner that centres the message: 760 + 400 / 2 = 960 and 500 + 80 / 2 = 540.
    /// </summary>
    private static readonly Vector2 WANTED = new(760, 500);

    /// <summary>The lower edge of the window stays free.</summary>
    private const string BUTTONS = "<button name='a' units='canvas' anchor='top' style='blue' size='1920x900'/>";

    private readonly SceneObject message = MenuMarkup.parse("<image frame='toast' units='canvas' size='400x80'/>");

    public FreeRoomTests() => Screen.resize(1920, 1080);

    public void Dispose() => Scene.clear();

    [Theory]
    [InlineData("<button units='canvas' style='blue' size='300x300'/>", false)]
    [InlineData("<button units='canvas' style='blue' size='900x1080'><image frame='panel' units='canvas' size='800x900'/></button>", false)]
    [InlineData("<input units='canvas' size='300x100'/>", false)]
    [InlineData(BUTTONS, false)]
    [InlineData("<label text='words' units='canvas' size='300x60'/>", false)]
    [InlineData("<scroll units='canvas' size='300x100' at='0,-400'><button units='canvas' style='blue' size='300x900'/></scroll>", true)]
    [InlineData("", true)]
    public void whatIsLaidOverHidesNothingAndStaysWhereItMay(string menu, bool stays)
    {
        SceneObject shown = MenuMarkup.parse($"<menu hidden='false'>{menu}</menu>");

        Vector2 place = new FreeRoom(message).find(SIZE, WANTED);

        Assert.Equal(stays, place == WANTED);
        Assert.All(shown.children, widget => Assert.False(meet(place, widget.area!), $"{place} lies on {widget.name}"));
    }

    [Fact]
    public void whereEverythingCanBePressedItLiesOverWhatIsLeastHidden()
    {
        MenuMarkup.parse(
            "<menu hidden='false'><button units='canvas' style='blue' size='1920x1080'/><button units='canvas' style='blue' size='1800x1000' at='0,40'/></menu>");

        var room = new FreeRoom(message);
        Vector2 place = room.find(SIZE, WANTED);

        Assert.True(room.isPressable(place, SIZE));
        // The upper button covers heights from 80 to 1080, so below 80 just one button is hidden.
        // With Y up to 40, at least half of the message lies in that strip.
        Assert.InRange(place.Y, 0, 40);
    }

    /// <summary>The player looks at the middle; a word in the corner escapes him.</summary>
    [Fact]
    public void itLiesOverTheEdgeOfAFrameRatherThanInACorner()
    {
        MenuMarkup.parse(
            "<menu hidden='false'><image frame='panel' units='canvas' size='1060x980'/><button units='canvas' style='blue' size='1000x860'/></menu>");

        Vector2 place = new FreeRoom(message).find(SIZE, WANTED);

        // The button ends at 970 and leaves 110 units above it, enough for the message, but the
        // panel reaches into them up to 1030. Room free of both exists only at the sides, which
        // are 430 wide.
        Assert.InRange(place.X, WANTED.X - 20, WANTED.X + 20);
    }

    [Fact]
    public void severalFindPlacesBesideEachOther()
    {
        var room = new FreeRoom(message);
        Vector2 first = room.find(SIZE, WANTED);
        room.take(first, SIZE);
        Vector2 second = room.find(SIZE, WANTED);

        Assert.Equal(WANTED, first);
        // The second message must clear the height of the first, 80, but stay within twice that.
        Assert.InRange(MathF.Abs(second.Y - first.Y), SIZE.Y, 2 * SIZE.Y);
    }

    private static bool meet(Vector2 place, Area area)
    {
        Vector2 low = Canvas.fromScreen(area.toScreen(Vector2.Zero));
        Vector2 high = Canvas.fromScreen(area.toScreen(area.size));
        // Edges that merely touch don't count as meeting.
        return place.X < high.X && place.Y < high.Y && place.X + SIZE.X > low.X && place.Y + SIZE.Y > low.Y;
    }
}
