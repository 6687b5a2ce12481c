/*
 * Wires two sign-in buttons of a menu to their services and shows each only while its service is
 * offered and not logged in; initialize must run before refresh, which both login callbacks call
 * again.
 */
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
        EngineUtil.onClick(facebookButton, () => facebookService.login(_ => refresh()));
        EngineUtil.onClick(appleButton, () => appleService.login(refresh));
    }

    public void refresh()
    {
        facebookButton.setActive(facebookService.isOffered && !facebookService.isLoggedIn);
        appleButton.setActive(appleService.isOffered && !appleService.isLoggedIn);
    }
}
