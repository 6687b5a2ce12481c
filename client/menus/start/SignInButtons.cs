using engine;

namespace client;

/// <summary>The ways to sign in that this build has, each until the player has taken it.</summary>
public class SignInButtons(FacebookService facebookService, AppleService appleService)
{
    private SceneObject facebookButton = null!;
    private SceneObject appleButton = null!;

    public void initialize(SceneObject menu)
    {
        (facebookButton, appleButton) = (EngineUtil.findObject(menu, "facebook_button"), EngineUtil.findObject(menu, "apple_button"));
        bind(facebookButton, () => facebookService.login(_ => refresh()));
        bind(appleButton, () => appleService.login(refresh));
    }

    public void refresh()
    {
        facebookButton.setActive(facebookService.isOffered && !facebookService.isLoggedIn);
        appleButton.setActive(appleService.isOffered && !appleService.isLoggedIn);
    }

    private static void bind(SceneObject button, Action login)
    {
        EngineUtil.playSoundOnButtonClick(button);
        button.get<Button>()!.clicked.add(login);
    }
}
