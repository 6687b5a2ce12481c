/*
 * Polls the pointer on each update and lets a press either open the card for the seat it hit or
 * close it after a short delay.
 */
using engine;

namespace client;

/// <summary>Opens the card of another player when his picture, pet or hand is touched.</summary>
public class PlayerTouchListener(InGameMenu inGameMenu, ActiveGame activeGame, ClickedObject clicked) : UpdateListener
{
    private const float CLOSE_SECONDS = 0.2f;

    public void update()
    {
        if (!inGameMenu.availableForInput || !Pointer.pressed)
        {
            return;
        }
        // Without a seat of his own (-1) the player opens nothing; his own seat, like empty space,
        // leads to the closing branch.
        if (clicked.find()?.get<PlayerInfoScript>() is { playerInfo: { } player } touched
            && activeGame.seatOnPlace >= 0 && touched.place != activeGame.seatOnPlace)
        {
            EngineUtil.playClickSound();
            inGameMenu.openPlayerInfoMenu(true, Pointer.position, player, touched.place);
        }
        else if (!Pointer.isOverMenu)
        {
            Tweens.delayedCall(CLOSE_SECONDS, () => inGameMenu.openPlayerInfoMenu(false, default, null, 0));
        }
    }
}
