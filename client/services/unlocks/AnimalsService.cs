/*
 * Offers pets that can be unlocked for a limited time and remembers the chosen one in
 * UserInfoStorage. LockedItemsService does the timekeeping.
 */
using core;
using engine;

namespace client;

public class AnimalsService(Timer timer, KeyValueStore store, UserInfoStorage userInfoStorage)
{
    public const string NONE = "";
    /// <summary>
    /// Five days, in force until updatePricing brings another duration.
    /// </summary>
    private const long PERIOD_MS = 432000000;

    public static readonly string[] animals = ["Crocodile", "Elephant", "Giraffe", "Hippo", "Lion", "Tiger"];

    public LockedItemsService items { get; } = new(timer, store, PERIOD_MS, "animal_unlocked_");

    public bool isAnimalUnlocked(string animal) => animal != NONE && items.isUnlocked(animal);

    /// <summary>
    /// Reading also writes: a pet whose time has run out is replaced by NONE in the store.
    /// </summary>
    public string currentAnimal()
    {
        if (userInfoStorage.animal != NONE && !isAnimalUnlocked(userInfoStorage.animal))
        {
            userInfoStorage.animal = NONE;
        }
        return userInfoStorage.animal;
    }

    public void updatePricing(PricingManager pricing) => items.updatePricing(pricing.find<UnlockItemPricing>("animal"));

    public void selectAnimal(string animal) => userInfoStorage.animal = animal;

    public void setUIAnimal(Image image, string animal) =>
        image.sprite = animal == NONE ? null : Resources.texture("animals/icons/" + animal);
}
