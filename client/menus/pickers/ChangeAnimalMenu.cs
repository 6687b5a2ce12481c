using engine;

namespace client;

/// <summary>The player's own pet, and whether there are any at all.</summary>
public class ChangeAnimalMenu : PickerMenu
{
    private readonly InQueue inQueue;
    private readonly AnimalsService animalsService;
    private readonly CoreSettingsStorage coreSettings;
    private readonly AnimalsItem animalsItem;

    public ChangeAnimalMenu(
        InQueue inQueue, AnimalsService animalsService, CoreSettingsStorage coreSettings)
        : base("change_animal", "change_animal_menu", "settings.change_animal", inQueue)
    {
        (this.inQueue, this.animalsService, this.coreSettings) = (inQueue, animalsService, coreSettings);
        animalsItem = new AnimalsItem(coreSettings, inQueue, update);
    }

    protected override IEnumerable<(string, string[])> lists => [("animal_list", AnimalsService.animals)];

    public override void initialize()
    {
        base.initialize();
        animalsItem.initialize(root);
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
        animalsItem.refresh();
        find("animal_list").setActive(coreSettings.animalsEnabled);
        find("asleep").setActive(!coreSettings.animalsEnabled);
    }

    protected override string blueprint => "menu/items/pet_item";
    protected override string picture(string item) => "animals/icons/" + item;
    protected override string current() => animalsService.currentAnimal();
    protected override LockedItemsService? lockOf(string item) => animalsService.isAnimalUnlocked(item) ? null : animalsService.items;

    protected override void select(string item)
    {
        animalsService.selectAnimal(item);
        inQueue.post(GameMovesProcedureMessage.updateUserInfo());
    }

    protected override GameMovesProcedureMessage back() => GameMovesProcedureMessage.openMenu("profile");
}
