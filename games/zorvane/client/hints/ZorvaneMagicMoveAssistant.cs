using engine;

namespace client;

/// <summary>Lets the button for hints pulse when the player has taken no card for a while; it is more patient each time.</summary>
public class ZorvaneMagicMoveAssistant(AssistantServices services) : IconButtonAssistant("zorvane_magic_move", services)
{
    private const int WAIT_MS = 6000;
    private const int MORE_MS = 1000;

    private int currNumCards = -1;
    private long add;

    private static SceneObject? button => MenuButtonAssistant.findButton("zorvane_in_game", "magic_move");

    protected override long waitBeforeDisplay() => add + WAIT_MS;

    protected override bool available()
    {
        if (activeGame.clientModel is not ZorvaneClientModel table || !MenuButtonAssistant.canBePressed(button))
        {
            return false;
        }
        int numCards = table.bottomCards().size();
        bool isSame = numCards == currNumCards;
        currNumCards = numCards;
        return isSame && numCards > 1;
    }

    protected override long display()
    {
        highlight(button!);
        add += MORE_MS;
        return 1000;
    }
}
