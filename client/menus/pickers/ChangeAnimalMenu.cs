/*
 * Offers the pets in a picker and puts a switch above that choice which turns them on or off
 * altogether. PickerMenu builds the buttons at the first opening, asks lockOf about each pet and
 * calls select only for an unlocked one. The switch and the list share coreSettings: update reads
 * it to show either the list or the "asleep" text.
 */
namespace client;

/// <summary>The player's own pet, and whether there are any at all.</summary>
public class ChangeAnimalMenu : PickerMenu
{
    private readonly AnimalsService animalsService;
    private readonly CoreSettingsStorage coreSettings;
    private readonly AnimalsSettingsMenuItem animalsItem;

    public ChangeAnimalMenu(InQueue inQueue, AnimalsService animalsService, CoreSettingsStorage coreSettings)
        : base("change_animal", "settings.change_animal", inQueue, isOfProfile: true)
    {
        (this.animalsService, this.coreSettings) = (animalsService, coreSettings);
        // The switch gets update as its callback and calls it after storing the new value, so the
        // list and the text swap at once and not only at the next opening.
        animalsItem = new AnimalsSettingsMenuItem(coreSettings, inQueue, update);
    }

    protected override IEnumerable<(string, string[])> lists => [("animal_list", AnimalsService.animals)];

    public override void initialize()
    {
        base.initialize();
        animalsItem.initialize(find("pets"));
    }

    public override void localize()
    {
        base.localize();
        animalsItem.localize();
        setText("asleep", Loc.t("settings.animals_asleep"));
    }

    public override void update()
    {
        base.update();
        animalsItem.update();
        find("animal_list").setActive(coreSettings.animalsEnabled);
        find("asleep").setActive(!coreSettings.animalsEnabled);
    }

    public override IEnumerable<string> slowPictures => lists.SelectMany(list => list.Item2).Select(picture);
    protected override string blueprint => "menu/items/pet_item";
    protected override string picture(string item) => "animals/icons/" + item;
    protected override string current() => animalsService.currentAnimal();
    protected override LockedItemsService? lockOf(string item) => animalsService.isAnimalUnlocked(item) ? null : animalsService.items;

    protected override void select(string item) => animalsService.selectAnimal(item);
}
