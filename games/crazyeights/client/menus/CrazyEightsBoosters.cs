/*
 * Runs the booster buttons of the in-game menu. initialize must come first, as it sets the section
 * in which buttons are looked up and ties each button to its stock and action. After that update
 * shows, hides and disables them by settings, turn and stack, while setTimerValue keeps the
 * remaining time that spy checks. Super cards and the draw of five go out as messages on the
 * queue, spying goes straight to the server, and the shield is a switch of its own.
 */
using core;
using crazyeights;
using engine;

namespace client;

/// <summary>The boosters beside the own hand, each with its stock or its price.</summary>
public class CrazyEightsBoosters(
    InQueue inQueue, ClientSender clientSender, ActiveGame activeGame, TimedItems timedItems, ShieldService shieldService,
    BoosterPayment boosterPayment, UiMessages uiMessages)
{
    private const string SHIELD_ON = "tile_teal";
    private const string SHIELD_OFF = "tile_clay";

    /// <summary>Among strangers; looking around takes as long.</summary>
    private const int SECONDS_TO_SPY = 7;

    /// <summary>
    /// Kept out of the boosters array, because the shield is switched on and off by its own click
    /// and is available off turn too.
    /// </summary>
    private readonly TimedItemHandler shield = new(inQueue, boosterPayment);
    private SceneObject section = null!;
    private Booster[] boosters = [];
    private int secondsRemaining;

    /// <param name="isPlay">It is played instead of a card, so it can't answer a stack.</param>
    private record Booster(SceneObject button, TimedItemHandler handler, bool isPlay);

    public void initialize(SceneObject gameSection)
    {
        // Must be set before the calls to add below, since they look up their buttons in it.
        section = gameSection;
        boosters =
        [
            add("spy_button", timedItems.spy(), spy),
            add("super_wild_two_button", timedItems.crazyEightsSuperWildTwo(), () => dropSuperWild(CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER), isPlay: true),
            add("super_wild_color_button", timedItems.crazyEightsSuperWildColor(), () => dropSuperWild(CrazyEightsCard.SUPER_WILD_COLOR_NUMBER), isPlay: true),
            add("draw_5_button", timedItems.crazyEightsDraw5(), () => inQueue.post(GameMovesProcedureMessage.crazyEightsDraw5()), isPlay: true),
        ];
        shield.initialize(find("shield_button"), timedItems.shield());
        find("shield_button").onClick(switchShield);
    }

    /// <summary>Main thread, while a table of this game is in focus.</summary>
    public void update(bool isOnTurn)
    {
        var settings = activeGame.clientModel?.settings as CrazyEightsSettings;
        // Comparing with false makes missing settings count as enabled; spying below follows the
        // same rule.
        bool isEnabled = settings?.boostersEnabled != false;
        find("right_panel").setActive(isEnabled);
        // Only the items inside the panel depend on the turn; the panel itself stays as long as
        // boosters are enabled.
        EngineUtil.findObject(find("right_panel"), "items").setActive(isOnTurn);
        EngineUtil.findObject(find("left_panel"), "items").setActive(isEnabled && isOnTurn);
        bool isStacked = activeGame.clientModel?.status is CrazyEightsStatus { stackedCards: > 0 };
        foreach (Booster booster in boosters)
        {
            // During a stack the three boosters played as a move are greyed out, while spy stays
            // usable.
            booster.button.get<Button>()!.interactable = !(booster.isPlay && isStacked);
            booster.handler.update();
        }
        find("spy_button").setActive(settings?.spyingEnabled != false);
        SceneObject shieldButton = find("shield_button");
        // A negative seat means that the player doesn't sit at this table, so there is nothing to
        // shield.
        shieldButton.setActive(activeGame.seatOnPlace >= 0);
        shieldButton.get<Button>()!.style = shieldService.isShieldActive() ? SHIELD_ON : SHIELD_OFF;
        shield.update();
    }

    /// <summary>Whole seconds that a seat has used of its turn.</summary>
    public void setTimerValue(int gameId, int player, int seconds)
    {
        // Timer values of other tables and other seats are ignored, so secondsRemaining always
        // concerns the player's own turn.
        if (gameId == activeGame.gameId && player == activeGame.seatOnPlace)
        {
            secondsRemaining = activeGame.clientModel!.moveTimeout() - seconds;
        }
    }

    private Booster add(string name, TimedItem item, Action use, bool isPlay = false)
    {
        var handler = new TimedItemHandler(inQueue, boosterPayment) { asksFirst = true };
        handler.initialize(find(name), item);
        handler.setAction(use);
        return new Booster(find(name), handler, isPlay);
    }

    /// <summary>
    /// Builds the card's text from "1S" and the number, and names the colour in play as the next
    /// one. Without a status of this game the colour is empty.
    /// </summary>
    private void dropSuperWild(int number) => inQueue.post(GameMovesProcedureMessage.crazyEightsDropCard(
        $"1S{number}", (activeGame.clientModel?.status as CrazyEightsStatus)?.currentColor ?? ""));

    private void spy()
    {
        // Matters only at tables with a timeout. With 20 seconds a turn, 13 used leave 7 and
        // spying is refused; 12 used leave 8 and it goes ahead.
        if (activeGame.clientModel?.isTimeoutActive() == true && secondsRemaining <= SECONDS_TO_SPY)
        {
            uiMessages.show(Loc.t("message.no_time_for_spy"));
            return;
        }
        clientSender.sendMessage(new SpyMove { gameId = activeGame.gameId, place = activeGame.seatOnPlace }, activeGame.serverId);
    }

    private void switchShield()
    {
        shieldService.switchActive();
        // Read back after the switch, so that message and button style show the state the service
        // really has. The style is set at once instead of waiting for the next update.
        bool isActive = shieldService.isShieldActive();
        uiMessages.show(Loc.t(isActive ? "message.shield_activated" : "message.shield_deactivated"));
        find("shield_button").get<Button>()!.style = isActive ? SHIELD_ON : SHIELD_OFF;
    }

    private SceneObject find(string name) => EngineUtil.findObject(section, name);
}
