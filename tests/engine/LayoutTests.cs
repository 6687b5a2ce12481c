/*
 * Builds small menus from markup and checks where rows, columns, grids and scroll views put their
 * children. build() wraps a layout in a shown menu, 1000 units wide at the left edge, and left()
 * and height() turn screen pixels back into units of the theme. Places are read straight after a
 * change, without advancing a frame.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class LayoutTests : IDisposable
{
    public LayoutTests() => Screen.resize(1920, 1080);

    public void Dispose()
    {
        TextDirection.language = "en";
        Scene.clear();
    }

    /// <summary>
    /// From the right it is 1000 - 100 = 900 for b and 900 - 10 - 100 = 790 for a. The hidden node
    /// between them takes up neither width, gap nor grid cell.
    /// </summary>
    [Theory]
    [InlineData("<row gap='10' pack='left'>", 0, 110)]
    [InlineData("<row gap='10' pack='right'>", 790, 900)]
    [InlineData("<row gap='10' pack='left' padding='20,0,0,0'>", 20, 130)]
    [InlineData("<grid columns='2' gap='10' pack='top left'>", 0, 110)]
    public void childrenStandInOrderWithoutTheHiddenOnes(string layout, float first, float second)
    {
        SceneObject menu = build(layout, "<node name='a' size='100x50'/><node hidden='true' size='100x50'/><node name='b' size='100x50'/>");

        Assert.Equal(first, left(menu, "a"), 1f);
        Assert.Equal(second, left(menu, "b"), 1f);
    }

    [Theory]
    [InlineData("<row pack='left'>", "<node name='a' size='100x50'/><node name='b' size='60x50'/>")]
    [InlineData("<node name='holder'>", "<node name='a' size='100x50' anchor='start'/><node name='b' size='60x50' anchor='start' at='100,0'/>")]
    public void menusAreMirroredWhereOneReadsFromTheRight(string holder, string children)
    {
        SceneObject menu = build(holder, children);
        Assert.Equal(0, left(menu, "a"), 1f);

        // The language changes after the menu is built, so the finished layout has to turn round:
        // a ends at 1000 and starts at 900, b follows at 900 - 60 = 840.
        TextDirection.language = "ar";

        Assert.Equal(900, left(menu, "a"), 1f);
        Assert.Equal(840, left(menu, "b"), 1f);
    }

    [Fact]
    public void aGridsColumnsHaveTheirOwnWidths()
    {
        SceneObject menu = build(
            "<grid columns='2' gap='10' pack='top left'>", "<node size='100x50'/><node name='a' size='60x50'/><node size='40x50'/><node name='b' size='60x50'/>");

        Assert.Equal(110, left(menu, "a"), 1f);
        // The first column is as wide as its widest cell, 100, so b starts at 100 + 10 although
        // its own neighbour is just 40 wide.
        Assert.Equal(110, left(menu, "b"), 1f);
    }

    [Fact]
    public void scaledChildrenTakeTheirScaledRoomAndGrowingOnesTheRest()
    {
        SceneObject menu = build(
            "<row pack='left'>", "<node name='a' size='100x50' scale='2'/><node name='b' size='*x50'/><node name='c' size='100x50'/>");

        Assert.Equal(200, left(menu, "b"), 1f);
        // Of the 1000 units the doubled a takes 200 and c 100, which leaves 700 for the growing b.
        Assert.Equal(700, menu.find("b")!.area!.width / Theme.unit, 1f);
        Assert.Equal(900, left(menu, "c"), 1f);
    }

    [Fact]
    public void aColumnFollowsItsContentAlsoInsideOthers()
    {
        SceneObject menu = build(
            "<column height='fit'>",
            "<column name='inner' gap='5' padding='0,3'><node size='10x20'/><node name='last' size='10x20'/></column><node size='10x9'/>");
        // The inner column is 3 + 20 + 5 + 20 + 3 = 51 high, and 9 below it make 60.
        Assert.Equal(60, height(menu.children[0]), 1f);

        menu.find("last")!.setActive(false);

        // Without the last node its gap goes too: 3 + 20 + 3 + 9 = 35.
        Assert.Equal(35, height(menu.children[0]), 1f);
    }

    [Fact]
    public void aScrollViewShowsTheTopFirstAndTheEndAtZero()
    {
        SceneObject menu = build("<scroll name='view'>", "<column height='fit'><node name='row' size='100x2000'/></column>");
        ScrollView view = menu.getBelow<ScrollView>()!;
        // Heights grow upwards, so the row's upper edge is at its full height of 2000 units.
        float top() => menu.find("row")!.area!.toScreen(new Vector2(0, 2000 * Theme.unit)).Y / Theme.unit;
        Assert.Equal(900, top(), 1f);

        view.verticalPosition = 0;
        Assert.Equal(2000, top(), 1f);

        view.verticalPosition = float.NaN;
        // A position that is no number brings the view back to the top.
        Assert.Equal(900, top(), 1f);
    }

    /// <summary>One layout at the left edge of the window; all numbers here are units of the theme.</summary>
    private static SceneObject build(string layout, string children)
    {
        // The name of the element ends at the first space, so the layout passed in needs at least
        // one attribute. The width and anchor go in right behind the name, and the closing tag is
        // made from it.
        string kind = layout[1..layout.IndexOf(' ')];
        return MenuMarkup.parse($"<menu hidden='false'>{layout.Insert(kind.Length + 1, " width='1000' anchor='top left'")}{children}</{kind}></menu>");
    }

    private static float left(SceneObject menu, string name) => menu.find(name)!.area!.toScreen(Vector2.Zero).X / Theme.unit;
    private static float height(SceneObject node) => node.area!.height / Theme.unit;
}
