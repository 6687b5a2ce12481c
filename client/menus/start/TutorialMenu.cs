/*
 * Puts buttons around a Tutorial, which itself keeps the current step. Next and previous move the
 * step and then call update, which draws it and chooses the buttons that fit. Skip and done share
 * one way out: back cancels the tutorial and posts the return to the primary menu.
 */
namespace client;

/// <summary>Pages through the tutorial of the main game.</summary>
public class TutorialMenu(InQueue inQueue, Tutorial tutorial) : Menu("tutorial", "tutorial_menu")
{
    private static readonly (string button, string text)[] BUTTONS =
    [
        ("previous_button", "common.previous"), ("next_button", "common.next"), ("cancel_button", "common.skip"), ("done_button", "common.done"),
    ];

    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        onClick("next_button", () => turn(tutorial.next));
        onClick("previous_button", () => turn(tutorial.previous));
        onClick("cancel_button", back);
        onClick("done_button", back);
        tutorial.initialize(root);
    }

    public override void localize()
    {
        setText("title", Loc.t("tutorial.title"));
        tutorial.localize();
        foreach ((string button, string text) in BUTTONS)
        {
            setText(button, Loc.t(text));
        }
    }

    public override void update()
    {
        tutorial.displayCurrentStep();
        bool isLast = tutorial.isLastStep();
        // On the last step "done" takes the place of "next" and "skip"; a tutorial with a single
        // step would show "done" alone.
        find("next_button").setActive(!isLast);
        find("previous_button").setActive(!tutorial.isFirstStep());
        find("cancel_button").setActive(!isLast);
        find("done_button").setActive(isLast);
    }

    /// <summary>Not before: its frame would stand there empty.</summary>
    protected override void closed() => tutorial.hide();

    private void turn(Action page)
    {
        // The step has to move first, because update asks the tutorial where it stands.
        page();
        update();
    }

    private void back()
    {
        tutorial.cancel();
        inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
    }
}
