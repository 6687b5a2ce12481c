/*
 * Plays out a spy move, for which the constructor registers spy. When another seat spied, shields
 * are used, raised over the own cards if there is an own seat, and a message is posted; no hand is
 * shown. When the own seat spied, the item is used, the menu hidden and a SpyAnimation started,
 * and a scheduled action ends the show later.
 */
using core;

namespace client;

/// <summary>Shows the others' hands to the player who spies.</summary>
public class SpyPresentation
{
    private const int SPY_SECONDS = 2;
    private const float AFTER_SPY_SECONDS = 0.2f;
    private const int SHIELDS_AGAINST_SPY = 2;
    private const float SHIELD_SECONDS = 2;

    private readonly GuiProcessor view;
    private readonly GuiProcessorHelper services;

    public SpyPresentation(GuiProcessor view, GuiController controller)
    {
        (this.view, services) = (view, view.helper);
        controller.addProcessor<SpyMove>(SpyMove.TYPE, spy);
    }

    /// <summary>Others are told of only when the own shield stopped them.</summary>
    private void spy(SpyMove move, float lag)
    {
        if (move.place != view.ownSeat)
        {
            services.shieldService.use(SHIELDS_AGAINST_SPY);
            if (view.ownSeat >= 0)
            {
                view.seats.shieldOwnCards(SHIELDS_AGAINST_SPY, view.ownSeat, SHIELD_SECONDS);
            }
            services.inQueue.post(new UiMessage(Loc.t("message.shield_against_spy")));
            return;
        }
        // Grows with the table: four players give 4 + 2 = 6 seconds. Animation, sleeping pets and
        // clean-up share this value, so they end together.
        float duration = view.status.numPlayers + SPY_SECONDS;
        services.boosterPayment.useTimedItem(services.timedItems.spy());
        services.inGameMenu.setActive(false);
        var animation = new SpyAnimation(view.guiModel, services.mainCamera);
        animation.spyCards(move, duration);
        move.positions.ForEach(seat => view.guiModel.playerInfos[seat].animal?.show("Sleep", duration));
        view.scheduler.scheduleAction(() =>
        {
            animation.end(move);
            view.reorganizePlaces(AFTER_SPY_SECONDS);
            if (view.ownSeat >= 0)
            {
                view.lookAtTable();
            }
            // Another menu may have become active meanwhile; then this one stays hidden.
            if (services.menuManager.activeMenu == services.inGameMenu.name)
            {
                services.inGameMenu.setActive(true);
            }
        }, duration);
    }
}
