/*
 * Checks how MenuMarkup turns XML into scene objects: errors with their line, the program's own
 * menus, macros and templates, values that depend on the orientation, and repeated elements. Most
 * tests parse a short text and look up nodes by name. The window starts wider than high, and
 * Dispose clears the static scene.
 */
using System.Numerics;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class MenuMarkupTests : IDisposable
{
    public MenuMarkupTests() => Screen.resize(1920, 1080);

    public void Dispose() => Scene.clear();

    /// <summary>
    /// Lines count from 1 and blank ones count too. A reference to a missing name and a placeholder
    /// without a value are mistakes like a misspelt word.
    /// </summary>
    [Theory]
    [InlineData("<menu>\n  <buton/>\n</menu>", 2, "<buton>")]
    [InlineData("<menu>\n\n  <label txt='Hi'/>\n</menu>", 3, "'txt'")]
    [InlineData("<menu>\n  <image frame='panle'/>\n</menu>", 2, "'panle'")]
    [InlineData("<menu>\n  <label style='huge'/>\n</menu>", 2, "'huge'")]
    [InlineData("<menu>\n  <node size='12'/>\n</menu>", 2, "size=\"12\"")]
    [InlineData("<menu>\n  <node at='1,b'/>\n</menu>", 2, "'b'")]
    [InlineData("<menu>\n  <scrollbar of='list'/>\n</menu>", 2, "'list'")]
    [InlineData("<menu>\n  <label text='{who}'/>\n</menu>", 2, "{who}")]
    public void aMistakeNamesItsLineAndWhatIsWrong(string xml, int line, string named)
    {
        var mistake = Assert.Throws<MarkupException>(() => MenuMarkup.parse(xml));

        Assert.Equal(line, mistake.line);
        Assert.Contains(named, mistake.Message);
    }

    [Fact]
    public void everyMenuFileCanBeBuilt()
    {
        SceneObject menus = MenuMarkup.load("menu");

        Assert.True(menus.children.Count > 1);
        // These two are active after loading, in this order; a menu that forgets to be hidden
        // would show up here.
        Assert.Equal(["orientation", "overlays"], menus.children.Where(child => child.activeSelf).Select(child => child.name));
    }

    [Fact]
    public void everyMacroAndTemplateCanBeBuilt()
    {
        string scenes = Path.Combine(AppContext.BaseDirectory, "resources", "scenes");
        foreach (Element macro in Element.read("scenes/macros.xml").children)
        {
            // The name of a macro serves as the tag, so each has to build with nothing but a name
            // given.
            Assert.NotNull(MenuMarkup.parse($"<menu><{macro.text("name")} name='it'/></menu>").find("it"));
        }
        // The macros are left out because they are no template by themselves.
        foreach (string file in Directory.GetFiles(scenes, "*.xml", SearchOption.AllDirectories).Where(file => !file.EndsWith("macros.xml")))
        {
            // Blueprints are asked for by a path relative to the folder, without ".xml" and with
            // forward slashes on every system.
            string path = Path.GetRelativePath(scenes, file)[..^4].Replace('\\', '/');
            Assert.NotNull(Resources.blueprint(path).area);
        }
    }

    [Fact]
    public void valuesFollowTheOrientationButNotOverWhatCodeHasSet()
    {
        SceneObject menu = MenuMarkup.parse(
            """
            <menu hidden="false">
              <node name="given" units="canvas" size="950x1200 | 1150x800" />
              <node name="changed" units="canvas" size="950x1200 | 1150x800" />
              <node name="lowered" units="canvas" size="950x1200 | 1150x800" />
              <node name="design" size="100x10" />
            </menu>
            """);
        // Set before the window turns, so these values must survive when the markup's sizes are
        // applied again.
        menu.find("changed")!.area!.size = new Vector2(7, 8);
        menu.find("lowered")!.area!.height = 8;

        Screen.resize(1080, 1920);
        Canvas.refreshLayout();

        // The size before the bar holds for an upright window, the one behind it for a wide one.
        Assert.Equal(new Vector2(950, 1200), menu.find("given")!.area!.size);
        Assert.Equal(new Vector2(7, 8), menu.find("changed")!.area!.size);
        // Code set just the height, so the width still follows the markup: 950 wide but 8 high.
        Assert.Equal(new Vector2(950, 8), menu.find("lowered")!.area!.size);
        // Sizes without units='canvas' are units of the theme, worth 1.5 canvas units in this
        // window: 100x10 becomes 150x15.
        Assert.Equal(new Vector2(150, 15), menu.find("design")!.area!.size);
    }

    [Fact]
    public void repeatedElementsAndMacrosTakeTheirValues()
    {
        SceneObject menu = MenuMarkup.parse("<menu><setting name='row_{n}' text='Row {n}' repeat='2..3'><toggle/></setting></menu>");

        // Both ends of the range count, and {n} is filled in for the name as well as the text.
        Assert.Equal(["row_2", "row_3"], menu.children.Select(child => child.name));
        Assert.Equal("Row 3", menu.find("row_3")!.getBelow<Label>()!.text);
        Assert.NotNull(menu.find("row_3")!.getBelow<Toggle>());
    }
}
