/*
 * Turns two kinds of moves into what is seen and heard at a table: player-to-player actions and
 * chat. Each handler first drops moves whose seats do not exist, then hands the show to
 * PetErrands, GiftsRepo, EmojisService or the player's plate. The show runs for any seat, while
 * pay and receive act only when this table is active and the own seat is concerned.
 */
using core;
using engine;

namespace client;

/// <summary>Shows what players do to each other and say to each other. Only the table in focus costs or gives anything.</summary>
public class SocialPresentation
{
    /// <summary>Chat codes from here on are emojis.</summary>
    public const int FIRST_EMOJI_CODE = 100;

    private const float COMPUTER_KICKS_AFTER = 0.7f;
    private const float TALK_AFTER = 0.1f;
    private const float TALK_SECONDS = 3.5f;

    private readonly GuiProcessor view;
    private readonly GuiProcessorHelper services;
    private readonly ClientModel clientModel;

    public SocialPresentation(GuiProcessor view, GuiController controller)
    {
        (this.view, services, clientModel) = (view, view.helper, view.clientModel);
        controller.addProcessor<PlayerToPlayerMove>(PlayerToPlayerMove.TYPE, playerToPlayer);
        controller.addProcessor<ChatMove>(ChatMove.TYPE, chat);
    }

    private GuiModel guiModel => view.guiModel;

    private void playerToPlayer(PlayerToPlayerMove move, float lag)
    {
        if (!isSeat(move.player1) || !isSeat(move.player2))
        {
            return;
        }
        switch (move.action)
        {
            // A user's kick is shown at once; a seat without a user falls through to the next case
            // and kicks 0.7 seconds later.
            case PlayerToPlayerMove.KICK_ACTION when clientModel.userSeatOnPlace(move.player1) != null:
                kick(move);
                break;
            case PlayerToPlayerMove.KICK_ACTION:
                Tweens.delayedCall(COMPUTER_KICKS_AFTER, () => kick(move), guiModel.table);
                break;
            // An item that timedItems does not know matches no case, so nothing is shown or paid.
            case PlayerToPlayerMove.GIVE_PRESENT_ACTION when services.timedItems.find(move.present) is { } item:
                // The delay runs until the present has been seen: 3 seconds for a thrown box, 4.9
                // for a pet that is free, 6.9 if it is still busy for 2. A new PetErrands each
                // time still queues properly, since the waiting times are kept with pets and
                // seats.
                float delay = new PetErrands(guiModel).givePresent(move.player1, move.player2, item);
                pay(move, item);
                receive(move, item, delay);
                break;
            case PlayerToPlayerMove.GIFT_ACTION when services.timedItems.find(move.present) is { } drink:
                guiModel.gifts.createGift(move.player1, move.player2, drink.id);
                pay(move, drink);
                if (isForPlayer(move))
                {
                    services.userActions.userTakenAction("gift_received");
                    // A drink is thanked for at once, unlike a present, which has to be unpacked
                    // first.
                    thank(move);
                }
                break;
        }
    }

    private void kick(PlayerToPlayerMove move)
    {
        // Without a pet there is no kick, and nothing is paid for it.
        if (new PetErrands(guiModel).kick(move.player1, move.player2))
        {
            pay(move, services.timedItems.kick());
        }
    }

    private void pay(PlayerToPlayerMove move, TimedItem item)
    {
        // Every move at the table comes through here, but only the own ones use up an item.
        if (clientModel.active && move.player1 == view.ownSeat)
        {
            services.boosterPayment.useTimedItem(item);
            services.inGameMenu.update();
            // Kicks use up their item too, but are not counted as gifts.
            if (move.action != PlayerToPlayerMove.KICK_ACTION)
            {
                services.userActions.userTakenAction("send_gift");
            }
        }
    }

    private void receive(PlayerToPlayerMove move, TimedItem item, float delay)
    {
        if (!isForPlayer(move))
        {
            return;
        }
        services.userActions.userTakenAction("gift_received");
        // table and program may be left before the present is unpacked; what was given stays given
        if (item.isCoins)
        {
            services.inGameMenu.playerInfoMenu.showCoinsAnimation(item.coinsPerItem, delay);
        }
        else
        {
            item.grant(1);
            services.shieldService.check();
        }
        // The thanks wait for the present to be seen, so that the message does not give the giver
        // away early.
        Tweens.delayedCall(delay, () => thank(move));
    }

    private void thank(PlayerToPlayerMove move) => services.inQueue.post(
        new UiMessage(Loc.t("message.got_present", clientModel.playerInfo(move.player1)?.name)));

    private void chat(ChatMove move, float lag)
    {
        // A move without a place is traced by its user. Somebody who is unknown or has no seat
        // gives -1, which isSeat rejects.
        int seat = move.place >= 0 ? move.place : clientModel.user(move.userId)?.seatOnPlace ?? -1;
        if (!isSeat(seat))
        {
            return;
        }
        // Text goes before the code. Otherwise 103 shows emoji 3 and 0 to 9 say a phrase; a code
        // from 10 to 99 or below zero finds no phrase and is ignored.
        if (!string.IsNullOrEmpty(move.textMessage))
        {
            say(seat, move.textMessage);
        }
        else if (move.msgCode >= FIRST_EMOJI_CODE)
        {
            showEmoji(seat, move.msgCode - FIRST_EMOJI_CODE);
        }
        else if (Chat.chatMessages.ElementAtOrDefault(move.msgCode) is { } phrase)
        {
            say(seat, Loc.t(phrase));
        }
    }

    private void showEmoji(int seat, int code)
    {
        new EmojisService(guiModel).playEmoji(code, seat);
        // The emoji is shown in any case; this only decides whether the own player uses one up.
        if (clientModel.active && seat == view.ownSeat && services.timedItems.find($"emoji_{code}") is { } emoji)
        {
            services.boosterPayment.useTimedItem(emoji);
            services.inGameMenu.update();
        }
    }

    private void say(int seat, string text)
    {
        if (seat == view.ownSeat)
        {
            services.inQueue.post(new UiMessage($"{Loc.t("chat.you")} {text}"));
            return;
        }
        if (clientModel.active && (!services.inGameMenu.isOpen || !guiModel.playerInfos[seat].root.activeSelf))
        {
            // a menu or the podium hides him
            services.inQueue.post(new UiMessage(Loc.t("common.labelled", clientModel.playerInfo(seat)?.name, text)));
            return;
        }
        // A table out of focus still shows the words, but at volume 0, as when sound is off.
        guiModel.playerInfos[seat].speak(text, services.audioManager.sound && clientModel.active ? services.audioManager.effectVolume : 0);
        guiModel.playerInfos[seat].animal?.show("Talk", TALK_SECONDS, TALK_AFTER);
    }

    private bool isSeat(int place) => place >= 0 && place < view.status.numPlayers;

    /// <summary>
    /// A present to oneself does not count as received.
    /// </summary>
    private bool isForPlayer(PlayerToPlayerMove move) =>
        clientModel.active && move.player2 == view.ownSeat && move.player1 != view.ownSeat;
}
