using engine;

namespace client;

/// <summary>Where the player is, so that a hint never lies over something else.</summary>
public class UserJourney(MenuManager menuManager, InGameMenu inGameMenu)
{
    public bool isGameMenuOpen => menuManager.activeMenu == "game_menu";
    public bool isOnMultiplayerScreen => menuManager.activeMenu == "multiplayer";

    /// <summary>He sees the table, and nothing covers its middle: no card of a player, question or advertisement.</summary>
    public bool isAtTable => menuManager.activeMenu == inGameMenu.name && inGameMenu.isOpen && !inGameMenu.playerInfoMenu.isActive
        && !Input.meetsMenu(new(Screen.width / 2f, Screen.height / 2f));
}
