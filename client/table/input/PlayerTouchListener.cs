using System.Numerics;
using engine;

namespace client;

/// <summary>
/// Opens the card of another player when his picture, pet or hand is tapped. A press that moves on, as when cards are dragged
/// over the table, is no tap; any press beside the card closes it.
/// </summary>
public class PlayerTouchListener(InGameMenu inGameMenu, ActiveGame activeGame, ClickedObject clicked, UserActions userActions) : UpdateListener
{
    /// <summary>Canvas units that a finger may slip while it taps.</summary>
    private const float TAP_DISTANCE = 16;

    private const float DOUBLE_TAP_SECONDS = 0.5f;

    private PlayerInfoScript? touched;
    private Vector2 pressedAt;
    private double openedAt;

    public void update()
    {
        if (!inGameMenu.availableForInput)
        {
            touched = null;
            return;
        }
        if (Pointer.pressed)
        {
            press();
        }
        if (Pointer.released && touched is { } script)
        {
            touched = null;
            if (isWherePressed)
            {
                openedAt = Application.playerSeconds;
                EngineUtil.playClickSound();
                userActions.userTakenAction("player_info_menu");
                inGameMenu.playerInfoMenu.open(script.place);
            }
        }
    }

    private bool isWherePressed => Vector2.Distance(Pointer.position, pressedAt) <= TAP_DISTANCE * Canvas.pixelsPerUnit;

    private void press()
    {
        touched = null;
        if (inGameMenu.playerInfoMenu.isActive)
        {
            // the second press of a double one would close it before it is seen
            bool isSecond = isWherePressed && Application.playerSeconds - openedAt < DOUBLE_TAP_SECONDS;
            if (!isSecond && !inGameMenu.playerInfoMenu.contains(Pointer.position))
            {
                inGameMenu.playerInfoMenu.close();
            }
            return;
        }
        pressedAt = Pointer.position;
        if (activeGame.seatOnPlace >= 0 && clicked.find()?.get<PlayerInfoScript>() is { } script && script.place != activeGame.seatOnPlace)
        {
            touched = script;
        }
    }
}
