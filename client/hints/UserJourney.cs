using engine;

namespace client;

/// <summary>Where the player is, so that a hint never lies over something else.</summary>
public class UserJourney(MenuManager menuManager, InGameMenu inGameMenu, UiMessages uiMessages)
{
    /// <summary>Where questions stand, such as that for a bid or a colour: shares of the window's height, from below.</summary>
    private static readonly float[] HEIGHTS = [0.1f, 0.2f, 0.3f, 0.4f, 0.5f];

    public bool isGameMenuOpen => menuManager.activeMenu == "game_menu";
    public bool isOnMultiplayerScreen => menuManager.activeMenu == "multiplayer";

    /// <summary>He sees the table, and nothing covers it or his hand: no card of a player, question, message or advertisement.</summary>
    public bool isAtTable => menuManager.activeMenu == inGameMenu.name && inGameMenu.isOpen && !inGameMenu.playerInfoMenu.isActive && !uiMessages.areShown
        && !HEIGHTS.Any(height => Input.meetsMenu(new(Screen.width / 2f, Screen.height * height)));
}
