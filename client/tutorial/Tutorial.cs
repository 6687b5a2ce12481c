using engine;

namespace client;

/// <summary>Leads through the pages of the main game, if it has any.</summary>
public class Tutorial(GameTutorial gameTutorial, Analytics analytics, IEnumerable<GuiTutorial> views)
{
    private readonly GuiTutorial? view = views.FirstOrDefault();

    public bool available() => view != null;
    public bool shouldDisplay() => available() && gameTutorial.shouldDisplay();
    public bool isFirstStep() => gameTutorial.step() == 0;
    public bool isLastStep() => view?.isLastStep() == true;

    public void initialize(SceneObject menu) => view?.initialize(EngineUtil.findObject(menu, "instructions"));
    public void localize() => view?.localize();
    public void reset() => gameTutorial.reset();

    public void displayCurrentStep()
    {
        // a page that was shown before begins anew
        view?.hide();
        view?.displayStep(gameTutorial.step());
    }

    public void hide() => view?.hide();

    public void next()
    {
        gameTutorial.next();
        displayCurrentStep();
        if (isLastStep() && !gameTutorial.isTutorialCompleted())
        {
            analytics.logGenericEvent("tutorial_complete");
            gameTutorial.tutorialCompleted();
        }
    }

    public void previous()
    {
        gameTutorial.previous();
        displayCurrentStep();
    }

    /// <summary>The player leaves it, whether he has seen everything or not.</summary>
    public void cancel()
    {
        gameTutorial.cancel();
        if (!gameTutorial.isTutorialCompleted())
        {
            analytics.logGenericEvent("tutorial_skipped");
        }
    }
}
