/*
 * Reacts to the moves that start, deal, stop and finish games or change their rules, through
 * handlers that the constructor registers on the controller. A handler updates guiModel at once
 * and leaves later steps to view.scheduler, with times shortened by the lag where speedUp is used.
 * The table is updated even if the player is elsewhere, but opening the game or score menu and
 * moving the camera depend on isWatched. finishGame passes through celebrate, which waits, to
 * openScore, which asks again whether the result may still be shown.
 */
using core;
using engine;

namespace client;

/// <summary>Shows the course of the games at a table, whatever is played: start, deal, end, changed rules.</summary>
public class GameFlowPresentation
{
    /// <summary>
    /// The count starts at index COUNT_DOWN - 1, and startGameTimer has materials for 0 to 2 only,
    /// so a longer count needs more of them there.
    /// </summary>
    private const int COUNT_DOWN = 3;
    private const float AFTER_DEAL_SECONDS = 0.5f;

    /// <summary>From one hand to the next.</summary>
    private const float SPEED_DEAL_SECONDS = 0.5f;
    private const float SEATS_SECONDS = 0.7f;
    private const float WINNER_SECONDS = 5;

    /// <summary>The score menu covers the podium, whose winner rises in the first two seconds, and the pets that dance.</summary>
    private const float PODIUM_SECONDS = 5;
    private const float GAME_OVER_SECONDS = 3;

    /// <summary>Among strangers the next game begins soon, and the score wants to be read before.</summary>
    private const float SHORT_GAME_OVER_SECONDS = 1;

    private const float LOSER_SECONDS = 4;

    private readonly GuiProcessor view;
    private readonly GuiProcessorHelper services;
    private readonly ClientModel clientModel;

    public GameFlowPresentation(GuiProcessor view, GuiController controller)
    {
        (this.view, services, clientModel) = (view, view.helper, view.clientModel);
        controller.addProcessor<StartGameMove>(StartGameMove.TYPE, startGame);
        controller.addProcessor<DealCardsMove>(DealCardsMove.TYPE, dealCards);
        controller.addProcessor<StopGameMove>(StopGameMove.TYPE, stopGame);
        controller.addProcessor<FinishGameMove>(FinishGameMove.TYPE, finishGame);
        controller.addProcessor<ResetScoreMove>(ResetScoreMove.TYPE, (_, _) => pointsChanged());
        controller.addProcessor<ChangeNumPlayersMove>(ChangeNumPlayersMove.TYPE, changeNumPlayers);
        controller.addProcessor<ModifyGameMove>(ModifyGameMove.TYPE, modifyGame);
    }

    /// <summary>
    /// Read from the view at each use and not kept in a field, because the model exists only after
    /// view.build() and asking for it earlier throws.
    /// </summary>
    private GuiModel guiModel => view.guiModel;

    /// <summary>The player may have gone home while the table still works through what came before.</summary>
    private bool isWatched => clientModel.active && view.ownSeat >= 0 && services.activeGame.clientModel == clientModel
        && services.activeGame.isWanted(clientModel);

    private void startGame(StartGameMove move, float lag)
    {
        services.spinnerManager.stop(move.uuid);
        guiModel.displayPodium(false);
        if (clientModel.active && guiModel.showTimerOnStartGame)
        {
            // A lag below 1 gives steps of one second. A lag of 2 gives 0.5: 3 shows at once, 2
            // after 0.5, 1 after 1, and the box goes after 1.5 seconds. A step is never shorter
            // than 0.3.
            float step = GuiProcessor.speedUp(lag);
            guiModel.startGameTimer.display(COUNT_DOWN - 1);
            for (int passed = 1; passed < COUNT_DOWN; passed++)
            {
                // Each action needs a copy of its own: the closures would share the loop variable,
                // which has reached 3 by the time they run.
                int left = COUNT_DOWN - 1 - passed;
                view.scheduler.scheduleAction(() => guiModel.startGameTimer.display(left), step * passed);
            }
            view.scheduler.scheduleAction(guiModel.startGameTimer.hide, step * COUNT_DOWN);
        }
        if (isWatched)
        {
            // the result of a mission or race stays, even if the table was quicker with its next game
            if (!clientModel.isChallenge || services.menuManager.primaryMenu == "in_game")
            {
                services.menuManager.activate("in_game");
            }
            view.forWatchers(watcher => watcher.started(clientModel));
        }
        // Runs at once, beside the count, so that the cards are gathered while the numbers still
        // show.
        view.fillDealBox(move);
    }

    private void dealCards(DealCardsMove move, float lag)
    {
        float duration = GuiProcessor.speedUp(lag);
        float delay = 0;
        for (int seat = 0; seat < view.status.numPlayers; seat++)
        {
            // Copied, so that a later change of the player's cards doesn't alter the hand that is
            // being dealt.
            List<string> hand = [.. clientModel.playerCards(seat).cards];
            view.cardAnimations.dealCards(hand, seat, duration, delay, "deal_card");
            // Hands start one after the other: half a second apart in a speed deal whatever their
            // size, else later the more cards the hand before had.
            delay += guiModel.speedDeal ? SPEED_DEAL_SECONDS : CardAnimations.ANIMATION_DELAY_BETWEEN_CARDS * hand.Count;
        }
        if (move.status != null)
        {
            // Waits for the last hand to land. Four hands in a speed deal without lag give 4 * 0.5
            // + 1 + 0.5, so the status shows after 3.5 seconds.
            delay += duration + AFTER_DEAL_SECONDS;
            view.processStatus(delay, lag);
            // in some games the first player can play at once
            view.updatePlayerOnTurnMenu(move, delay);
        }
    }

    private void stopGame(StopGameMove move, float lag)
    {
        // Comes before fillDealBox, which may announce a new player on turn from the status of the
        // move.
        services.inGameMenu.changeOnTurn(false);
        view.fillDealBox(move);
    }

    private void finishGame(FinishGameMove move, float lag)
    {
        CardModelResult result = view.status.result;
        services.inGameMenu.changeOnTurn(false);
        if (move.finishSession)
        {
            guiModel.displayPodium(true);
        }
        int winner = result.findLastGameTeamWinner();
        // nobody has lost it
        bool isDrawn = !move.finishSession && result.isLastGameDrawn();
        for (int seat = 0; seat < view.status.numPlayers; seat++)
        {
            // At the end of a session the overall standing decides, so the team that won the last
            // game may still show "Failure". Otherwise the last game decides, and after a draw all
            // seats show "Success".
            bool won = isDrawn || result.findTeam(seat) == (move.finishSession ? result.teamOnPosition(0) : winner);
            guiModel.playerInfos[seat].animal?.show(won ? "Success" : "Failure", won ? WINNER_SECONDS : LOSER_SECONDS);
        }
        // isWatched and place are settled now, though the score opens seconds later. place stays 0
        // unless the session ends while the player watches.
        var game = new FinishedGame(
            clientModel, isWatched, isWon: view.ownSeat >= 0 && result.hasWonLastGame(view.ownSeat),
            place: isWatched && move.finishSession ? rank(result) : 0);
        view.forWatchers(watcher => watcher.finished(game));
        // Depends on the seat and the result alone, so the request is also sent when the player
        // looks elsewhere.
        if (game.isWon)
        {
            services.inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        }
        if (game.isWatched)
        {
            if (game.place == 1)
            {
                services.audioManager.playSound(guiModel.startGameTimer, "success_jingle");
            }
            float shown = clientModel.purpose == Purpose.MULTIPLAYER ? SHORT_GAME_OVER_SECONDS : GAME_OVER_SECONDS;
            celebrate(() => openScore(game), move.finishSession ? PODIUM_SECONDS : shown);
        }
        view.fillDealBox(move);
    }

    /// <summary>Who has seen enough presses anywhere.</summary>
    private void celebrate(Action end, float seconds)
    {
        // Stops the polling below once the end has run; a later press would otherwise hurry an
        // action that has nothing to do with this wait.
        bool isOver = false;
        view.scheduler.scheduleAction(() =>
        {
            isOver = true;
            end();
        }, seconds);
        // The tween's value is ignored: it serves to look at the pointer for as long as the wait
        // lasts. A press on a menu doesn't count.
        Tweens.value(0, 1, seconds, _ =>
        {
            if (!isOver && Pointer.pressed && !Pointer.isOverMenu)
            {
                view.scheduler.hurryNext();
            }
        }, guiModel.table);
    }

    private void openScore(FinishedGame game)
    {
        Purpose purpose = clientModel.purpose;
        // A mission shows its result only after the end of the session, when place is above 0, and
        // only while "in_game" is still the primary menu. Other purposes have no such condition.
        bool isOver = !purpose.isMission || (game.place > 0 && services.menuManager.primaryMenu == "in_game");
        if (!isWatched || !isOver || purpose.resultMenu is not { } menu || services.menuManager.activeMenu == "intro")
        {
            return;
        }
        services.menuManager.activate(GameMovesProcedureMessage.openMenu(menu, intParam1: game.place));
        if (menu == Purpose.SCORE_MENU)
        {
            view.forWatchers(watcher => watcher.scoreShown(game));
        }
    }

    /// <summary>1 for the first.</summary>
    private int rank(CardModelResult result)
    {
        int own = result.findTeam(view.ownSeat);
        // If the own team is on position 1, the result is 2. No match would give 1 as well, so the
        // own seat must be valid; finishGame asks only when isWatched holds, which requires that.
        return Enumerable.Range(0, result.numTeams()).FirstOrDefault(position => result.teamOnPosition(position) == own) + 1;
    }

    private void pointsChanged()
    {
        view.processPoints();
        services.menuManager.update();
    }

    private void changeNumPlayers(ChangeNumPlayersMove move, float lag)
    {
        services.spinnerManager.stop(move.uuid);
        guiModel.displayPodium(false);
        guiModel.transformCardBoxesAndPlayers();
        if (isWatched)
        {
            view.lookAtTable();
        }
        view.reorganizePlaces(SEATS_SECONDS);
        view.fillDealBox(move);
        services.menuManager.update();
        // Asked last, when the table already has its new shape. watchFromLobby opens the lobby
        // itself and gives false if it didn't, so the message comes only together with that change
        // of menu.
        if (view.ownSeat < 0 && view.watchFromLobby())
        {
            tell("message.seat_gone");
        }
    }

    private void modifyGame(ModifyGameMove move, float lag)
    {
        if (move.pointsToWinChanged)
        {
            pointsChanged();
            // The plates of a mission show no match points by default, so a new limit isn't
            // announced there.
            if (!clientModel.isMission)
            {
                tell("message.points_to_win_changed", clientModel.status!.result.winningPoints);
            }
        }
        // Also done for a table out of focus; only the messages further down need an active one.
        if (move.settings != null)
        {
            // what may be seen can depend on the rules
            guiModel.statusChanged();
        }
        if (clientModel.active && move.settings is { } settings)
        {
            foreach (string key in view.changedRules(move, settings))
            {
                tell(key);
            }
            if (move.spyingChanged)
            {
                tell(settings.spyingEnabled ? "settings.spying_enabled" : "settings.spying_disabled");
            }
        }
    }

    private void tell(string key, params object?[] values) => services.inQueue.post(new UiMessage(Loc.t(key, values)));
}
