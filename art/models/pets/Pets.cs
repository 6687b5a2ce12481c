using System.Numerics;
using engine;

namespace art;

/// <summary>The toys beside the portraits, made of three parts that move.</summary>
internal static class Pets
{
    /// <summary>Plates are six times as large as the space pets are built in; a pet is then nine high.</summary>
    public const float SCALE_AT_PLATE = 6;
    private const float SIZE = 1.3f;

    /// <summary>Away from the edge of the mat.</summary>
    private static readonly Vector3 TOWARDS_PORTRAIT = new(-0.2f, 0, 0.12f);

    public static readonly (string kind, Func<PetShape> shape)[] KINDS =
    [
        ("Lion", Cats.lion), ("Tiger", Cats.tiger), ("Elephant", Elephant.build), ("Giraffe", Giraffe.build), ("Hippo", Hippo.build),
        ("Crocodile", Crocodile.build),
    ];

    private static readonly Mesh TOUCHED = new("animals/touched",
        () => Solids.box(new Vector3(0, 0.55f, 0), new Vector3(0.7f, 1.1f, 0.9f), 0.1f, Color.WHITE).toMesh());

    public static SceneObject build(string kind, Func<PetShape> shape)
    {
        PetShape plan = shape();
        var pet = new SceneObject(kind) { localScale = new Vector3(SCALE_AT_PLATE) };
        pet.add(new Together());
        var mesh = new SceneObject("animal_mesh", pet) { localScale = new Vector3(SIZE), localPosition = TOWARDS_PORTRAIT };
        mesh.add(new Collider(TOUCHED));
        var toy = new SceneObject("toy", mesh);
        part("body", toy, Vector3.Zero, pet => pet.buildBody());
        part("tail", toy, plan.rump, pet => pet.buildTail());
        SceneObject head = part("head", toy, plan.neck, pet => pet.buildHead());
        part("eyes", head, plan.eyeMiddle - plan.neck, pet => pet.buildEyes());
        mesh.add(PetMotions.animator(kind)).play(kind + " Idle");
        return pet;

        SceneObject part(string name, SceneObject on, Vector3 pivot, Func<PetShape, Shape> build) =>
            new SceneObject(name, on) { localPosition = pivot }.show(new Mesh($"animals/{kind}/{name}", () => build(shape()).toMesh()));
    }
}
