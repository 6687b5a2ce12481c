/*
 * Shows the Spades tutorial page by page and repeats the small scene of the page on view.
 * initialize loads the pages and must come before the other calls; localize fills in the texts,
 * and displayStep opens a page and starts runLoop. Each scene sets its cards back to the start and
 * then plans its steps with after, counted in seconds from the beginning of the scene. When its
 * time is over, runLoop begins the scene of whichever page is active by then.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>Eight pages, each with a small scene that plays again and again while the page is shown.</summary>
public class SpadesGuiTutorial : GuiTutorial
{
    private const float PLAY_SECONDS = 0.5f;
    /// <summary>
    /// A trick takes 1 + 3 * 3 + 1 = 11 seconds up to the marking of the winner, which fits the 15
    /// seconds of its pages. With 5 here it would take 17 and run into the next round, so the two
    /// must be changed together.
    /// </summary>
    private const float BETWEEN_PLAYS_SECONDS = 3;

    // canvas units, as the player of the card sees it
    private const float FORWARD = 180;
    private const float ASIDE = 65;

    private static readonly Vector3 PLAYED_SCALE = new(1.2f, 1.2f, 1);
    private static readonly Vector3 JOKER_SCALE = new(0.8f, 0.8f, 1);

    private readonly ActiveGame activeGame;
    private readonly InQueue inQueue;
    private readonly TutorialStep[] steps;
    private SceneObject instructions = null!;
    /// <summary>
    /// The page on view, or -1 when the tutorial is hidden.
    /// </summary>
    private int activeStep = -1;

    public SpadesGuiTutorial(ActiveGame activeGame, InQueue inQueue)
    {
        (this.activeGame, this.inQueue) = (activeGame, inQueue);
        // The first number of each step must equal its place in the array: displayStep compares it
        // with the step, while runLoop uses the step as an index.
        steps =
        [
            new(0, "objective_step", loopObjectiveStep, 6),
            new(1, "how_to_bid_step", loopHowToBidStep, 8),
            new(2, "how_to_play_step", loopHowToPlayHandStep, 15) { isToldByCards = true },
            new(3, "break_the_spades_step", loopBreakTheSpadesStep, 15) { isToldByCards = true },
            new(4, "joker_a_plus_step", loopJokerAPlusStep, 8),
            new(5, "joker_two_minus_step", loopJokerTwoMinusStep, 8),
            new(6, "helpers_step", loopHelpersStep, 10),
            new(7, "done_step", loopDoneStep, 10),
        ];
    }

    public void initialize(SceneObject menu)
    {
        instructions = MenuMarkup.load("menu/tutorial/spades", menu);
        foreach (TutorialStep step in steps)
        {
            step.holder = EngineUtil.findObject(instructions, step.name);
        }
        // The button sits on the last page, so a page added at the end would have to bring one
        // named adventures.
        EngineUtil.findObject(steps[^1].holder, "adventures").onClick(openQuests);
    }

    public void localize()
    {
        foreach (TutorialStep step in steps)
        {
            step.holder.setActive(false);
            step.holder.setText("title", text(step, "title"));
            // Where the cards tell the story the subtitle starts empty, since playTrick writes it
            // with each card.
            step.holder.setText("subtitle", step.isToldByCards ? "" : text(step, "subtitle"));
        }
    }

    public void displayStep(int step)
    {
        // Asked again for the page already on view, it leaves the running scene alone.
        if (step == activeStep && instructions.activeSelf)
        {
            return;
        }
        // Must come before runLoop, which starts nothing while the instructions are inactive.
        instructions.setActive(true);
        activeStep = step;
        foreach (TutorialStep page in steps)
        {
            page.holder.setActive(page.pos == step);
        }
        runLoop();
    }

    public void hide()
    {
        instructions.setActive(false);
        // With -1 runLoop finds no page, isLastStep is false, and a later displayStep of the same
        // page is not taken for a repeat.
        activeStep = -1;
    }

    public bool isLastStep() => activeStep == steps.Length - 1;

    /// <summary>A page that was left and is shown again first ends the scene it had begun.</summary>
    private void runLoop()
    {
        // isRunning keeps one page from having two scenes at once. If the player leaves a page and
        // comes back before its time is over, nothing starts now; the pending call at the end
        // clears the flag and begins the scene anew.
        if (instructions.activeSelf && steps.ElementAtOrDefault(activeStep) is { isRunning: false } step)
        {
            step.isRunning = true;
            step.loop(step);
            after(step, step.seconds, () =>
            {
                step.isRunning = false;
                // Looks up the active page again, so if the player has moved on, the old page does
                // not repeat; a new page whose scene already runs is left alone.
                runLoop();
            });
        }
    }

    private void openQuests()
    {
        // The tutorial closes before the quest list is asked for.
        hide();
        activeGame.activeQuest = true;
        inQueue.post(GameMovesProcedureMessage.openMenu("quest_list"));
    }

    private static void loopObjectiveStep(TutorialStep step)
    {
        const int bid = 3;
        step.holder.setText("hands_bid_title", text(step, "hands_bid_title"));
        step.holder.setText("bags_text", Loc.t("rules.bags"));
        SceneObject checkmark = EngineUtil.findObject(step.holder, "checkmark");
        checkmark.setActive(false);
        // Shows 0 / 3 at once, then one trick more each second; 3 / 3 and the checkmark come after
        // 3 seconds, which leaves 3 of the page's 6 to look at the result.
        for (int tricks = 0; tricks <= bid; tricks++)
        {
            // Each delayed call needs its own number; the loop variable itself would have moved on
            // by the time it runs.
            int taken = tricks;
            after(step, taken, () =>
            {
                step.holder.setText("numbers", FormattableString.Invariant($"{taken} / {bid}"));
                checkmark.setActive(taken == bid);
            });
        }
    }

    private static void loopHowToBidStep(TutorialStep step)
    {
        const float between = 0.7f;
        string[] strong = ["c2", "c5", "c8", "c10", "c11"];
        step.holder.setText("good_bid_text", text(step, "good_bid"));
        step.holder.setText("nil_text", Loc.t("rules.nil"));
        SceneObject goodBid = EngineUtil.findObject(step.holder, "good_bid_text");
        // Hidden again at each start, because the previous round left it visible.
        goodBid.setActive(false);
        for (int i = 0; i < strong.Length; i++)
        {
            SceneObject card = EngineUtil.findObject(step.holder, strong[i]);
            mark(card, false);
            // The five cards light up at 1, 1.7, 2.4, 3.1 and 3.8 seconds, and the text follows at
            // 1 + 5 * 0.7 = 4.5, within the page's 8 seconds.
            after(step, 1 + i * between, () => mark(card, true));
        }
        after(step, 1 + strong.Length * between, () => goodBid.setActive(true));
    }

    /// <summary>
    /// The winner is an index into the cards, so 3 marks the last one, c14.
    /// </summary>
    private static void loopHowToPlayHandStep(TutorialStep step) => playTrick(step, ["c6", "c3", "d10", "c14"], winner: 3);

    private static void loopBreakTheSpadesStep(TutorialStep step)
    {
        // Index 2 is the third player, whose s5 both breaks the spades and takes the trick, even
        // over the h14 played after it.
        const int breaker = 2;
        playTrick(step, ["h12", "h1", "s5", "h14"], breaker);
        SceneObject sign = EngineUtil.findObject(step.holder, "broken_spade");
        // playedAt(2) is 7, so the sign shows from second 8 to second 9, before the last card is
        // played at 10.
        after(step, playedAt(breaker) + 1, () => sign.setActive(true));
        after(step, playedAt(breaker) + 2, () => sign.setActive(false));
    }

    private static void loopJokerAPlusStep(TutorialStep step)
    {
        SceneObject joker = EngineUtil.findObject(EngineUtil.findObject(step.holder, "cards"), "c6");
        // The played card is also the winner here, so the mark comes to it once it has turned into
        // a1.
        playJoker(step, joker, ("h5", new Vector3(45, 10, 0), 0), "a1", winner: joker);
    }

    private static void loopJokerTwoMinusStep(TutorialStep step)
    {
        SceneObject joker = EngineUtil.findObject(EngineUtil.findObject(step.holder, "cards"), "c9");
        // The winner is another card, already on the table: the one turned into a2 loses the
        // trick.
        SceneObject winner = EngineUtil.findObject(EngineUtil.findObject(step.holder, "bottom"), "c1");
        playJoker(step, joker, ("s1", new Vector3(180, 0, 0), -8), "a2", winner);
    }

    private static void loopHelpersStep(TutorialStep step)
    {
        step.holder.setText("spy_text", text(step, "spy_text"));
        step.holder.setText("last_hand_text", text(step, "last_hand_text"));
    }

    private static void loopDoneStep(TutorialStep step) => step.holder.setText("adventures_text", Loc.t("intro.cards.quests"));

    /// <summary>The four players one after the other, each with a word to his card.</summary>
    private static void playTrick(TutorialStep step, string[] cards, int winner)
    {
        // Each player's card has the same name c1, so it is searched for within that player's own
        // holder.
        SceneObject[] played = [.. cards.Select((_, n) => EngineUtil.findObject(EngineUtil.findObject(step.holder, "p" + n), "c1"))];
        step.holder.setText("subtitle", "");
        for (int n = 0; n < cards.Length; n++)
        {
            (int player, SceneObject card) = (n, played[n]);
            // The previous round left the cards open, moved, turned and enlarged, so they go back
            // to their start before anything is played.
            show(card, "back");
            (card.localPosition, card.localEuler, card.localScale) = (Vector3.Zero, Vector3.Zero, Vector3.One);
            after(step, playedAt(player), () =>
            {
                step.holder.setText("subtitle", text(step, $"subtitle{player}"));
                show(card, cards[player]);
                // Players 0 and 2 put their card to the left of their own line and 1 and 3 to the
                // right, each as seen from his seat.
                Tweens.moveLocal(card, new Vector3(player % 2 == 0 ? -ASIDE : ASIDE, FORWARD, 0), PLAY_SECONDS);
                // so that the reader can read it, wherever its player sits
                Tweens.rotateLocal(card, Quaternion.Inverse(card.parent!.localRotation), PLAY_SECONDS);
                Tweens.scale(card, PLAYED_SCALE, PLAY_SECONDS);
            });
        }
        // Planned one second after the last card, at second 11, when that card's half-second move
        // is over.
        after(step, playedAt(cards.Length - 1) + 1, () => mark(played[winner], true));
    }

    /// <summary>
    /// Gives 1, 4, 7 and 10 seconds for players 0 to 3.
    /// </summary>
    private static float playedAt(int player) => 1 + BETWEEN_PLAYS_SECONDS * player;

    /// <summary>An ordinary card of the hand is played and turns into another on the table.</summary>
    private static void playJoker(
        TutorialStep step, SceneObject card, (string name, Vector3 place, float degrees) inHand, string joker, SceneObject winner)
    {
        show(card, inHand.name);
        // Needed where the winner is a different card, whose mark from the last round show does
        // not remove.
        mark(winner, false);
        (card.localPosition, card.localEuler, card.localScale) = (inHand.place, new Vector3(0, 0, inHand.degrees), Vector3.One);
        // The card moves from second 1 to 1.5, changes its picture at 2, shrinks from 2.3 to 2.8,
        // and the winner is marked at 3.3. The mark has to stay last, because show takes it away.
        after(step, 1, () =>
        {
            Tweens.moveLocal(card, new Vector3(0, FORWARD, 0), PLAY_SECONDS);
            Tweens.rotateLocal(card, Vector3.Zero, PLAY_SECONDS);
        });
        after(step, 2, () => show(card, joker));
        after(step, 2.3f, () => Tweens.scale(card, JOKER_SCALE, PLAY_SECONDS));
        after(step, 3.3f, () => mark(winner, true));
    }

    private static void show(SceneObject card, string name)
    {
        card.get<Image>()!.sprite = Resources.texture("game_specific/spades/cards/" + name);
        // A new picture starts unmarked, so a mark must be set after the card is shown.
        mark(card, false);
    }

    /// <summary>As the card that takes the trick is marked at the table; on a dark one a sign is seen better.</summary>
    private static void mark(SceneObject card, bool isStrong)
    {
        SceneObject? sign = card.find("winner");
        sign?.setActive(isStrong);
        // A card with a sign of its own keeps its plain colour and shows the sign; one without is
        // tinted instead. Passing false undoes either.
        card.get<Image>()!.color = isStrong && sign == null ? SpadesGuiModel.WINNING : Color.WHITE;
    }

    private static void after(TutorialStep step, float seconds, Action action) => Tweens.delayedCall(seconds, action, step.holder);

    /// <summary>
    /// For example, title on the page at position 2 is looked up as tutorial.spades.step2.title.
    /// </summary>
    private static string text(TutorialStep step, string name) => Loc.t($"tutorial.spades.step{step.pos}.{name}");

    /// <param name="loop">Begins the scene.</param>
    /// <param name="seconds">Then it plays again.</param>
    private sealed record TutorialStep(int pos, string name, Action<TutorialStep> loop, float seconds)
    {
        /// <summary>
        /// Filled in by initialize; until then it is null and the scene cannot be played.
        /// </summary>
        public SceneObject holder { get; set; } = null!;
        /// <summary>
        /// True from the start of the scene until its seconds are over, even if the page is left in
        /// between.
        /// </summary>
        public bool isRunning { get; set; }

        /// <summary>Its subtitle changes with every card.</summary>
        public bool isToldByCards { get; init; }
    }
}
