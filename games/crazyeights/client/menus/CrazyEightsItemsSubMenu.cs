/*
 * Ties each booster button to a stock handler and a request, and shows or blocks the buttons by
 * the table's settings and status. initialize finds the buttons in the given section and must come
 * before update, which the in-game menu calls while it is active. The super wilds go out as card
 * drops and the five cards as a request of their own, while the shield is a switch kept by
 * shieldService.
 */
using crazyeights;
using engine;

namespace client;

/// <summary>The boosters beside the own hand, each with its stock or its price.</summary>
public class CrazyEightsItemsSubMenu(
    InQueue inQueue, ActiveGame activeGame, TimedItems timedItems, ShieldService shieldService, BoosterPayment boosterPayment,
    UiMessages uiMessages, SpyButton spyButton)
{
    private const string SHIELD_ON = "tile_teal";
    private const string SHIELD_OFF = "tile_clay";

    private readonly TimedItemHandler shield = new(inQueue, boosterPayment);
    private SceneObject section = null!;
    private Booster[] boosters = [];

    /// <summary>It is played instead of a card, so it can't answer a stack.</summary>
    private record Booster(SceneObject button, TimedItemHandler handler);

    public void initialize(SceneObject gameSection)
    {
        section = gameSection;
        boosters =
        [
            add("super_wild_two_button", timedItems.crazyEightsSuperWildTwo(), () => dropSuperWild(CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER)),
            add("super_wild_color_button", timedItems.crazyEightsSuperWildColor(), () => dropSuperWild(CrazyEightsCard.SUPER_WILD_COLOR_NUMBER)),
            add("draw_5_button", timedItems.crazyEightsDraw5(), () => inQueue.post(GameMovesProcedureMessage.crazyEightsDraw5())),
        ];
        spyButton.initialize(find("spy_button"));
        shield.initialize(find("shield_button"), timedItems.shield());
        find("shield_button").onClick(switchShield);
    }

    /// <summary>Main thread, while a table of this game is in focus.</summary>
    public void update(bool isOnTurn)
    {
        // Without a client model, or with settings of another type, this is null, and the
        // comparisons with false below leave boosters and spying on show.
        var settings = activeGame.clientModel?.settings as CrazyEightsSettings;
        bool isEnabled = settings?.boostersEnabled != false;
        find("right_panel").setActive(isEnabled);
        // right_panel itself follows isEnabled, so its items need just the turn; left_panel isn't
        // switched here, so its items need both.
        EngineUtil.findObject(find("right_panel"), "items").setActive(isOnTurn);
        EngineUtil.findObject(find("left_panel"), "items").setActive(isEnabled && isOnTurn);
        // While a stack is open the booster buttons stay visible but can't be pressed; without a
        // status they can.
        bool isStacked = activeGame.clientModel?.status is CrazyEightsStatus { stackedCards: > 0 };
        foreach (Booster booster in boosters)
        {
            booster.button.get<Button>()!.interactable = !isStacked;
            booster.handler.update();
        }
        spyButton.update();
        find("spy_button").setActive(settings?.spyingEnabled != false);
        SceneObject shieldButton = find("shield_button");
        shieldButton.setActive(activeGame.seatOnPlace >= 0);
        shieldButton.get<Button>()!.style = shieldService.isShieldActive() ? SHIELD_ON : SHIELD_OFF;
        shield.update();
    }

    /// <inheritdoc cref="SpyButton.setRemainingSeconds"/>
    public void setRemainingSeconds(int gameId, int player, int seconds) => spyButton.setRemainingSeconds(gameId, player, seconds);

    private Booster add(string name, TimedItem item, Action use)
    {
        var handler = new TimedItemHandler(inQueue, boosterPayment) { asksFirst = true };
        handler.initialize(find(name), item);
        handler.setAction(use);
        return new Booster(find(name), handler);
    }

    /// <summary>
    /// The card's text is put together here: deck digit 1, the letter S and the number. The colour
    /// sent is the one that holds, or an empty text without a Crazy Eights status.
    /// </summary>
    private void dropSuperWild(int number) => inQueue.post(GameMovesProcedureMessage.crazyEightsDropCard(
        $"1S{number}", (activeGame.clientModel?.status as CrazyEightsStatus)?.currentColor ?? ""));

    private void switchShield()
    {
        // This flips the state, so it is read back afterwards to choose message and tile. The tile
        // changes at once instead of at the next update.
        shieldService.switchActive();
        bool isActive = shieldService.isShieldActive();
        uiMessages.show(Loc.t(isActive ? "message.shield_activated" : "message.shield_deactivated"));
        find("shield_button").get<Button>()!.style = isActive ? SHIELD_ON : SHIELD_OFF;
    }

    private SceneObject find(string name) => EngineUtil.findObject(section, name);
}
