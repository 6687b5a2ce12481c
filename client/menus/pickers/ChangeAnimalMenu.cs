namespace client;

public class ChangeAnimalMenu(InQueue inQueue, CoinManager coinManager, UiMessages uiMessages, AnimalsService animalsService)
    : PickerMenu("change_animal", "change_animal_menu", "settings.change_animal", inQueue, coinManager, uiMessages)
{
    private readonly InQueue inQueue = inQueue;

    protected override IEnumerable<(string, string[])> lists => [("animal_list", AnimalsService.animals)];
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
