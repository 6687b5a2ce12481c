/*
 * Makes models by their path and checks what the table relies on: that the named parts can be
 * found, that meshes have triangles and that pets stay within their share of them. Making a model
 * gives its scene objects at once, while the meshes may be built later by the Workshop, so the
 * triangle counts have to wait for it. Dispose clears the shared scene after each test.
 */
using art;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class ModelsTests : IDisposable
{
    public void Dispose() => Scene.clear();

    [Theory]
    [InlineData("cards/card", "front back selected outline")]
    [InlineData("cards/shield", "")]
    [InlineData("cards/card_box_points", "text")]
    [InlineData("cards/card_box_colider", "")]
    [InlineData("player/player", "player_image frame points")]
    [InlineData("player/timer_item", "")]
    [InlineData("player/on_turn_indicator", "")]
    [InlineData("table/podium/podium", "snapshot_camera")]
    [InlineData("table/podium/podium_item", "name1 name2 points1 points2 cylinders")]
    [InlineData("table/podium/podium_item_image", "image1 image2 frame1 frame2")]
    [InlineData("table/start_game_timer", "box num_0 num_1 num_2 num_3")]
    [InlineData("table/default_text", "")]
    [InlineData("game_specific/crazy_eights/color_surface/crazyeights_surface", "surface")]
    [InlineData("game_specific/crazy_eights/direction_arrow/crazyeights_direction", "")]
    [InlineData("animals/Lion/Blueprints/Lion", "animal_mesh")]
    [InlineData("animals/gift_box", "top present front back")]
    [InlineData("emoji/emoji_5", "")]
    [InlineData("gifts/cocktail_4", "")]
    [InlineData("table/surface/table_surface", "")]
    [InlineData("environments/dream/dream_light", "")]
    [InlineData("environments/default/tropical", "")]
    public void thingsHaveThePartsThatTheTableLooksFor(string path, string parts)
    {
        SceneObject made = app.Games.artOf("crazy_eights").blueprint(path)!();
        // A thing without parts only has to be made; unless empty entries are removed, "" would
        // split into one part with an empty name.
        Assert.All(parts.Split(' ', StringSplitOptions.RemoveEmptyEntries), part => Assert.NotNull(made.find(part)));
    }

    /// <summary>Rooms with the same tall things differ in their colours only.</summary>
    [Fact]
    public void everyShapeCanBeMadeAndPetsAreLightEnoughForEightOfThem()
    {
        IEnumerable<string> rooms = RoomStyles.ALL.DistinctBy(room => room.tall).Select(room => "environments/" + room.path);
        // Environments are taken out of the paths and come back as one room for each value of
        // tall, which spares building the same shapes again.
        SceneObject[] all =
        [
            .. Models.paths.Where(path => !path.StartsWith("environments/")).Concat(rooms).Select(path => Models.find(path)!()),
            .. app.Games.ALL.SelectMany(game => game.art.models()).Select(model => model.build()),
        ];
        MeshRenderer[] shown = [.. all.SelectMany(renderers)];
        // Ends when no mesh is missing or the Workshop has nothing left to do. A mesh that could
        // not be built therefore does not block the test here but fails it at the next assertion,
        // where built is null.
        SpinWait.SpinUntil(() => shown.Count(renderer => renderer.mesh.built == null) == 0 || !Workshop.isBusy);

        Assert.All(shown, renderer => Assert.NotEqual(0, renderer.mesh.built!.triangleCount));
        // The limits hold for a whole pet, summed over its renderers, so eight of them have at
        // most 8 * 3000 = 24000 triangles.
        Assert.All(all.Where(made => made.find("animal_mesh") != null), pet =>
            Assert.InRange(renderers(pet).Sum(renderer => renderer.mesh.built!.triangleCount), 1000, 3000));
    }

    /// <summary>
    /// Goes down through the children of children, as a mesh may hang at any depth.
    /// </summary>
    private static IEnumerable<MeshRenderer> renderers(SceneObject at) =>
        at.components.OfType<MeshRenderer>().Concat(at.children.SelectMany(renderers));
}
