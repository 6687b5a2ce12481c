/*
 * Starts the program with a room in its store and checks which pictures lie on the table: the main
 * texture follows the player's background, the inlay the game.
 */
using engine;
using Xunit;

namespace tests;

[Collection("client")]
public class SurfacesTests
{
    /// <summary>
    /// Null means no border: crazy_eights has none, and in the tropical room spades goes without
    /// its own.
    /// </summary>
    [Theory]
    [InlineData("spades", "wood_1", "table/surface/wood_1", "game_specific/spades/table_border")]
    [InlineData("septica", "scifi", "table/surface/scifi", "game_specific/septica/table_border")]
    [InlineData("crazy_eights", "wood_1", "table/surface/wood_1", null)]
    [InlineData("spades", "tropical", "environments/pictures/tropical/felt", null)]
    public void aPlainTableHasTheSurfaceOfThePlayerAndTheBorderOfTheGame(string mainGame, string room, string surface, string? border)
    {
        var store = new MemoryStore();
        store.setString("background", room);
        using var running = new RunningApp(store, mainGame: mainGame);
        // The felt can be missing for some frames after the menu has opened.
        running.waitFor(() => running.isOpen && felt() != null);

        Assert.Equal((surface, border), (felt()!.mainTexture!.name, felt()!.inlay?.name));
        // Names alone could point to nothing, so the art source must know both pictures; without a
        // border the surface is simply checked twice.
        Assert.All([surface, border ?? surface], picture => Assert.NotNull(Resources.source!.picture(picture)));

        static Material? felt() => Scene.roots.Select(root => root.find("felt")).FirstOrDefault(found => found != null)?.get<MeshRenderer>()!.material;
    }
}
