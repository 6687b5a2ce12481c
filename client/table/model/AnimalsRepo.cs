/*
 * Creates pets by name and keeps returned ones for reuse, so that a blueprint is loaded only when
 * no idle pet of that kind is left. A pet belongs to its borrower from createAnimal until
 * returnAnimal.
 */
using engine;

namespace client;

/// <summary>Lends pets to seats.</summary>
public class AnimalsRepo(CoreSettingsStorage settings)
{
    private const float SIZE = 6;

    private readonly Dictionary<string, Queue<GuiAnimal>> idle = [];

    /// <summary>Null for no pet, and for a kind that doesn't exist.</summary>
    public GuiAnimal? createAnimal(string name)
    {
        if (!AnimalsService.animals.Contains(name))
        {
            return null;
        }
        GuiAnimal animal = idle.TryGetValue(name, out Queue<GuiAnimal>? queue) && queue.TryDequeue(out GuiAnimal? kept)
            ? kept
            : new GuiAnimal(name, Resources.blueprint($"animals/{name}/Blueprints/{name}"));
        // Set on reused pets too, whose scale and visibility may have changed since.
        animal.root.localScale = new System.Numerics.Vector3(SIZE);
        animal.root.setActive(settings.animalsEnabled);
        return animal;
    }

    public void returnAnimal(GuiAnimal? animal)
    {
        // A pet destroyed together with its seat is dropped, not queued.
        if (animal is { root.isDestroyed: false })
        {
            // Ends its tweens and pending states, which would otherwise carry over to the next
            // seat.
            animal.calmDown();
            animal.root.setParent(null);
            animal.root.setActive(false);
            if (!idle.TryGetValue(animal.name, out Queue<GuiAnimal>? queue))
            {
                idle[animal.name] = queue = [];
            }
            queue.Enqueue(animal);
        }
    }
}
