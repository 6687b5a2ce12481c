/*
 * Builds the scene of a table when the player's own join is answered, and keeps it in step with
 * seats, focus, window format and background until his own leave destroys it. Moves with
 * asResponse set answer this client and change hand, menus and focus; without it they do little
 * more than refresh the plates. The join must come first, because guiModel throws until show has
 * called view.build(); only leave checks for a table that was never built. takeFocus, reached from
 * seatOnPlace and enter, writes this table into services.activeGame, which is shared with the rest
 * of the client, and leave takes an online table out again.
 */
using core;
using engine;

namespace client;

/// <summary>Shows who comes and goes, and keeps the table fitting the window, the room and the player's wishes.</summary>
public class SeatingPresentation
{
    private const float HAND_TO_CAMERA_SECONDS = 0.5f;
    private const float TURN_SECONDS = 0.7f;
    private const float ON_TURN_DELAY = 0.5f;
    private const float FIT_SECONDS = 0.2f;

    private readonly GuiProcessor view;
    private readonly GuiProcessorHelper services;
    private readonly ClientModel clientModel;

    public SeatingPresentation(GuiProcessor view, GuiController controller)
    {
        (this.view, services, clientModel) = (view, view.helper, view.clientModel);
        controller.addProcessor<JoinMove>(JoinMove.TYPE, join);
        controller.addProcessor<SeatOnPlaceMove>(SeatOnPlaceMove.TYPE, seatOnPlace);
        controller.addProcessor<StandUpMove>(StandUpMove.TYPE, standUp);
        controller.addProcessor<LeaveMove>(LeaveMove.TYPE, leave);
        controller.addProcessor<EnterGameLocalMessage>(EnterGameLocalMessage.TYPE, enter);
        controller.addProcessor<ExitGameLocalMessage>(ExitGameLocalMessage.TYPE, exit);
        controller.addProcessor<FocusGameLocalMessage>(FocusGameLocalMessage.TYPE, focus);
        controller.addProcessor<ChangeBackgroundLocalMessage>(ChangeBackgroundLocalMessage.TYPE, (_, _) => furnish());
        controller.addProcessor<OrientationChangeMessage>(OrientationChangeMessage.TYPE, orientationChange);
        controller.addProcessor<AnimalsEnabledLocalMessage>(AnimalsEnabledLocalMessage.TYPE, animalsEnabled);
        // These three messages are not read: whatever they changed, processUsers sets all plates
        // anew from clientModel.
        controller.addProcessor<ChangeComputerPlayerMove>(ChangeComputerPlayerMove.TYPE, (_, _) => view.processUsers());
        controller.addProcessor<ServerImageLoadedLocalMessage>(ServerImageLoadedLocalMessage.TYPE, (_, _) => view.processUsers());
        controller.addProcessor<UserInfoServerMsg>(UserInfoServerMsg.TYPE, (_, _) => view.processUsers());
    }

    /// <summary>
    /// Names this table for the background and the update listeners; leave must use the same id
    /// under which the table was added.
    /// </summary>
    private ClientGameId id => new(clientModel.serverId, clientModel.gameId);
    private GuiModel guiModel => view.guiModel;

    private void join(JoinMove move, float lag)
    {
        // Somebody else has joined: the scene stands already and only the plates change.
        if (!move.asResponse)
        {
            view.processUsers();
            return;
        }
        services.spinnerManager.stop(move.uuid);
        try
        {
            show();
        }
        catch
        {
            // a server may say anything: the player must be free for the next table
            services.inQueue.processMessage(new LeaveMove(clientModel.gameId) { asResponse = true }, clientModel.serverId);
            // The leave above is marked as a response, so leave() cleans up fully, and
            // view.isBuilt covers the case that no model was made. The error still goes on to the
            // caller.
            throw;
        }
    }

    private void show()
    {
        // Must be first, since all that follows needs guiModel. Format and ratio are set next,
        // before boxes, cards and seats are placed. The ratio is divided as float: 1920 by 1080
        // gives 1.78, where whole numbers would give 1.
        view.build();
        (guiModel.isPortrait, guiModel.orientationRatio) = (Canvas.isPortrait, (float)Screen.width / Screen.height);
        furnish();
        guiModel.transformCardBoxesAndPlayers();
        view.cardAnimations.initialPositions();
        view.reorganizePlaces(0);
        // With a delay of 0 the status is shown at once and not scheduled, so the table is right
        // before it becomes visible.
        view.processStatus(0, 0);
        view.processUsers();
        // shown when the player comes to it
        guiModel.table.setActive(clientModel.active);
        view.forWatchers(watcher => watcher.joinedGame(clientModel));
        // Only for online tables. The enter message decides whether the table becomes active, the
        // focus message whether it is heard.
        if (clientModel.serverId > 0)
        {
            services.inQueue.post(new EnterGameLocalMessage { serverId = clientModel.serverId, gameId = clientModel.gameId });
            services.inQueue.post(new FocusGameLocalMessage { serverId = clientModel.serverId, gameId = clientModel.gameId });
        }
    }

    private void seatOnPlace(SeatOnPlaceMove move, float lag)
    {
        if (move.asResponse)
        {
            services.spinnerManager.stop(move.uuid);
            // Done even if the player no longer wants this table; only the steps that take over
            // screen and menus depend on isWanted.
            showKnownCards();
        }
        if (move.asResponse && services.activeGame.isWanted(clientModel))
        {
            takeFocus();
            // The seat is compared again when the action runs, because half a second later the
            // player may sit elsewhere or nowhere.
            view.scheduler.scheduleAction(() =>
            {
                // he may have left again meanwhile
                if (clientModel.active && view.ownSeat == move.place)
                {
                    guiModel.transformCardsInHand(move.place);
                }
            }, HAND_TO_CAMERA_SECONDS);
            // Uses the same delay as the move to the camera: the marks on the cards change after
            // 0.5 seconds, and the fan is laid 0.1 later, when the hand has its new place.
            view.processCardsInHand(move.place, view.status.playerOnTurn == move.place, HAND_TO_CAMERA_SECONDS, 0);
            view.reorganizePlaces(TURN_SECONDS);
            view.tellOnTurn(view.status.playerOnTurn);
            view.lookAtTable();
            services.menuManager.activate("in_game");
            // Opened after "in_game", and only for the operator of an online table with a code
            // while no game is being played.
            if (clientModel is { isOffline: false, code: > 0 } && clientModel.operatorId() == clientModel.ownUserId
                && !view.status.isGameActiveAndPlaying())
            {
                // his friends need the code, and wait for him to begin
                services.menuManager.activate("game_menu");
            }
            services.tipsManager.processOnSeat(clientModel);
            view.seated();
            view.forWatchers(watcher => watcher.seated(clientModel));
        }
        // From here on it concerns everybody at the table, whoever has sat down.
        view.processUsers();
        view.updatePlayerOnTurnMenu(move, ON_TURN_DELAY);
    }

    private void standUp(StandUpMove move, float lag)
    {
        guiModel.gifts.destroyGift(move.place);
        if (move.asResponse)
        {
            // Goes through all hands, not just the own one: a watcher must not go on seeing or
            // dragging cards that were known to the seated player.
            foreach (GuiCard card in guiModel.hands.SelectMany(hand => hand.cards))
            {
                (card.hash, card.droppable) = (Card.BLANK, false);
            }
            guiModel.putHandOnTable(move.place);
            view.reorganizePlaces(FIT_SECONDS);
            view.tellOnTurn(view.status.playerOnTurn);
            services.inGameMenu.playerInfoMenu.close();
            // whoever has paid stays at the table, where he may sit down again
            bool isWatching = view.watchFromLobby() || clientModel is { isDuel: true, active: true, userHasLeft: false };
            // watchFromLobby stands first in the condition above because it also opens the lobby;
            // the duel is only looked at when it gives false. The watchers are told only if the
            // turn is still at the seat that was given up.
            if (isWatching && view.status.playerOnTurn == move.place)
            {
                view.forWatchers(watcher => watcher.ranOutOfTime(clientModel, move.place));
            }
        }
        view.processUsers();
        services.inGameMenu.update();
    }

    private void leave(LeaveMove move, float lag)
    {
        if (!move.asResponse)
        {
            view.processUsers();
            // the player may now run the table
            services.menuManager.update();
            return;
        }
        // The listeners go before the model is destroyed, so that no update reaches a table that
        // is gone. The keys contain the id, which leaves other tables alone.
        services.updateScript.unregisterUpdateListener($"{id}-gui-controller");
        services.updateScript.unregisterFixedTickListener($"{id}-card-animations");
        services.backgroundManager.removeGame(id);
        // False when building failed during the join; guiModel would throw here.
        if (view.isBuilt)
        {
            services.playerTimerAnimations.removeTimerAnimation(guiModel);
            // The hand goes back to the table before the table is destroyed.
            guiModel.putHandOnTable(view.ownSeat);
            guiModel.destroy();
        }
        // Another table may have taken the focus meanwhile, and its entry must stay. An offline
        // game keeps its entry too.
        if (services.activeGame.clientModel == clientModel && !clientModel.isOffline)
        {
            (services.activeGame.clientModel, services.activeGame.guiModel) = (null, null);
        }
        view.forWatchers(watcher => watcher.leftGame(clientModel));
        // Posted last, when scene, listeners and watchers are done with the table.
        services.inQueue.post(new RemoveGameLocalMessage { serverId = clientModel.serverId, gameId = clientModel.gameId });
    }

    private void enter(EnterGameLocalMessage message, float lag)
    {
        // Only messages with a serverId above 0 can be too late, so offline tables pass here
        // regardless of the section.
        if (isTooLate(message.serverId))
        {
            return;
        }
        // The message may name another table: then this one becomes inactive, is hidden and gets
        // its hand back from the camera. Being named isn't enough either, the player must still
        // want it.
        clientModel.active = view.isTable(message.serverId, message.gameId) && services.activeGame.isWanted(clientModel);
        guiModel.table.setActive(clientModel.active);
        if (clientModel.active)
        {
            takeFocus();
            view.processUsers();
            view.processStatus(0, 0);
        }
        else
        {
            guiModel.putHandOnTable(view.ownSeat);
        }
    }

    private void takeFocus()
    {
        // Set here as well as in enter, since seatOnPlace comes here without an enter message.
        clientModel.active = true;
        guiModel.table.setActive(true);
        (services.activeGame.clientModel, services.activeGame.guiModel) = (clientModel, guiModel);
        services.cameraInput.positioningEnabled = true;
    }

    private void exit(ExitGameLocalMessage message, float lag)
    {
        if (view.isTable(message.serverId, message.gameId))
        {
            services.cameraInput.positioningEnabled = false;
            guiModel.hide();
        }
    }

    private void focus(FocusGameLocalMessage message, float lag)
    {
        if (isTooLate(message.serverId))
        {
            return;
        }
        bool named = view.isTable(message.serverId, message.gameId);
        // Exactly the named table is heard: a message for another one mutes this one.
        guiModel.mute(!named);
        if (named)
        {
            services.backgroundManager.lightUp();
        }
    }

    /// <summary>The player has gone home from that server's table meanwhile, or plays there.</summary>
    private bool isTooLate(int serverId) => serverId > 0 && !services.activeGame.isOnlineSection;

    /// <summary>Puts the table into its place in the chosen room.</summary>
    private void furnish()
    {
        // Also runs when the background changes, so the table may get a new position in the middle
        // of a game.
        guiModel.table.localPosition = services.backgroundManager.addNewGame(id);
        Texture felt = services.backgroundManager.changeTableBackground(guiModel.background, guiModel.surfaceMaterial);
        guiModel.playerInfos.ForEach(plate => plate.cover(felt));
        SceneView.whenWhole(() =>
        {
            // The callback may run after the player has left, when the parts no longer exist.
            if (!guiModel.table.isDestroyed)
            {
                // the podium is seen for seconds in a whole match, and painted then
                foreach (SceneObject part in guiModel.table.children.Where(part => part != guiModel.podium.root))
                {
                    SceneView.prepare(part);
                }
                guiModel.prepareFaces();
            }
        });
    }

    private void orientationChange(OrientationChangeMessage message, float lag)
    {
        (guiModel.isPortrait, guiModel.orientationRatio) = (message.isPortrait, message.ratio);
        // Format and ratio are kept even for an inactive table, but it must not move the camera,
        // which belongs to the table in focus.
        if (!clientModel.active)
        {
            return;
        }
        if (view.ownSeat >= 0)
        {
            // The hand is first placed for the new format and then fanned out; someone without a
            // seat has neither hand nor view to adjust, only the places below.
            guiModel.transformCardsInHand(view.ownSeat);
            view.cardAnimations.rescheduleHand(guiModel.playerCards(view.ownSeat), view.ownSeat, FIT_SECONDS, 0);
            view.lookAtTable();
        }
        view.reorganizePlaces(FIT_SECONDS);
    }

    /// <summary>
    /// A seat may have no animal; it is passed over.
    /// </summary>
    private void animalsEnabled(AnimalsEnabledLocalMessage message, float lag) =>
        guiModel.playerInfos.ForEach(plate => plate.animal?.root.setActive(message.enabled));

    private void showKnownCards()
    {
        for (int seat = 0; seat < view.status.numPlayers; seat++)
        {
            // Hands that lie face down for this player are left as they are.
            if (!guiModel.isFaceDown(seat))
            {
                guiModel.unveilCardsInHand(seat);
            }
        }
    }
}
