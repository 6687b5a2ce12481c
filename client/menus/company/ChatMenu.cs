/*
 * Offers emojis, drinks, fixed phrases and free text, and sends what is chosen to the server of
 * the active game. initialize binds the buttons and wraps emojis and drinks in handlers for timed
 * items, which run the given action. update refreshes these handlers and fits the dialog to the
 * kind of table. Phrases, emojis and typed text go out as a ChatMove, a drink as a
 * PlayerToPlayerMove. Everything but typed text leads back to the primary menu.
 */
using core;
using engine;

namespace client;

/// <summary>What the player can say to the table. Phrases and words need people who read them.</summary>
public class ChatMenu(
    InQueue inQueue, ClientSender clientSender, TimedItems timedItems, BoosterPayment boosterPayment, ActiveGame activeGame)
    : Menu("chat_menu", "chat_menu")
{
    private const int EMOJIS = 6;
    private const int DRINKS = 5;
    /// <summary>
    /// Phrases are sent with their index from 0 upwards, so a negative code can't be mistaken for
    /// one of them.
    /// </summary>
    private const int FREE_TEXT = -1;

    /// <summary>Canvas units, upright and lying: the frame is as high as what is offered.</summary>
    private static readonly (int upright, int lying) HEIGHT = (750, 470);
    private static readonly (int upright, int lying) PHRASES_HEIGHT = (579, 197);
    private static readonly (int upright, int lying) TEXT_HEIGHT = (147, 118);

    private readonly List<TimedItemHandler> items = [];
    private TextInput messageInput = null!;

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", back);
        onClick("button_send", sendText);
        messageInput = find("input").get<TextInput>()!;
        messageInput.submitted.add(_ => sendText());
        for (int code = 0; code < Chat.chatMessages.Length; code++)
        {
            // A for loop has one variable for all its rounds; without this copy every button would
            // say the code at which the loop ended.
            int phrase = code;
            onClick("phrase_" + code, () => say(phrase));
        }
        for (int code = 0; code < EMOJIS; code++)
        {
            int emoji = code;
            // Emojis share the number range of msgCode with the phrases, so theirs are shifted to
            // begin at FIRST_EMOJI_CODE.
            add("emoji_" + code, "emoji_" + code, () => say(SocialPresentation.FIRST_EMOJI_CODE + emoji));
        }
        for (int number = 0; number < DRINKS; number++)
        {
            string drink = "cocktail_" + number;
            add("gift_" + number, drink, () => drinkUp(drink));
        }
    }

    public override void update()
    {
        items.ForEach(item => item.update());
        bool hasPeople = !activeGame.isOffline;
        // Without a client model the comparison with null is false, and free text stays hidden.
        bool isPrivate = hasPeople && activeGame.clientModel?.code > 0;
        find("messages").setActive(hasPeople);
        find("free_text_message").setActive(isPrivate);
        // Must match the parts shown above. Upright that is 750 offline, 1329 with people (750 +
        // 579) and 1476 where free text is allowed too (+ 147).
        find("menu_content").area!.height = inUnits(HEIGHT) + (hasPeople ? inUnits(PHRASES_HEIGHT) : 0) + (isPrivate ? inUnits(TEXT_HEIGHT) : 0);
    }

    public override void localize()
    {
        setText("title", Loc.t("chat.title"));
        setText("button_send", Loc.t("common.send"));
        messageInput.placeholder = Loc.t("chat.message");
        for (int code = 0; code < Chat.chatMessages.Length; code++)
        {
            setText("phrase_" + code, Loc.t(Chat.chatMessages[code]));
        }
    }

    private void add(string button, string item, Action use)
    {
        var handler = new TimedItemHandler(inQueue, boosterPayment);
        // The item must be known to timedItems under this name; "gift_0", for example, stands for
        // "cocktail_0".
        handler.initialize(find(button), timedItems.find(item)!);
        handler.setAction(use);
        items.Add(handler);
    }

    private void say(int code)
    {
        send(new ChatMove { msgCode = code });
        back();
    }

    /// <summary>The menu stays open for the next words.</summary>
    private void sendText()
    {
        // Enter and the send button both come here, and neither sends an empty message.
        if (messageInput.text.Length > 0)
        {
            // the wire counts square brackets
            send(new ChatMove { msgCode = FREE_TEXT, textMessage = messageInput.text.Replace('[', '(').Replace(']', ')') });
            messageInput.text = "";
        }
    }

    private void drinkUp(string drink)
    {
        int seat = activeGame.seatOnPlace;
        // Giver and receiver are the same seat: the player treats himself.
        PlayerToPlayerMove move = new() { action = PlayerToPlayerMove.GIFT_ACTION, player1 = seat, player2 = seat, present = drink };
        move.gameId = activeGame.gameId;
        clientSender.sendMessage(move, activeGame.serverId);
        back();
    }

    /// <summary>
    /// Fills in the game and the player, so callers set just the content.
    /// </summary>
    private void send(ChatMove move)
    {
        (move.gameId, move.userId) = (activeGame.gameId, activeGame.userId);
        clientSender.sendMessage(move, activeGame.serverId);
    }

    private void back() => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
}
