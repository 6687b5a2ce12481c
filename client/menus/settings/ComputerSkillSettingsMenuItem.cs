/*
 * Lets the player choose between automatic skill and a slider of his own. Both controls write to
 * userInfoStorage at once, but they differ in when updateUserInfo is posted: the toggle does it
 * immediately, the slider only when the menu closes. initializeOnce must run before update, which
 * uses the controls it finds.
 */
using engine;

namespace client;

/// <summary>How well computers play: as the player's results ask for, or as he says.</summary>
public class ComputerSkillSettingsMenuItem(UserInfoStorage userInfoStorage, InQueue inQueue)
    : SettingsMenuItem("computer_skill", "settings.computer_skill", "computer_skill")
{
    private Toggle auto = null!;
    private Slider slider = null!;
    /// <summary>
    /// Set by the slider and cleared in onCloseMenu, so closing the menu without a new slider value
    /// posts nothing.
    /// </summary>
    private bool hasChanged;

    public override void localize()
    {
        base.localize();
        setText("auto_text", "common.auto");
        setText("easy", "common.easy");
        setText("hard", "common.hard");
    }

    /// <summary>The tables are told once, not at every step of the slider.</summary>
    public override void onCloseMenu()
    {
        if (hasChanged)
        {
            hasChanged = false;
            inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        }
    }

    protected override void initializeOnce()
    {
        auto = find("switch_on").get<Toggle>()!;
        slider = find("slider").get<Slider>()!;
        auto.changed.add(isOn =>
        {
            userInfoStorage.computerSkillAuto = isOn;
            EngineUtil.playClickSound();
            // Shows or hides the slider's part to match the new state of the toggle.
            update();
            inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        });
        slider.changed.add(value =>
        {
            userInfoStorage.computerSkill = value;
            hasChanged = true;
        });
    }

    public override void update()
    {
        auto.isOn = userInfoStorage.computerSkillAuto;
        slider.value = userInfoStorage.computerSkill;
        find("manual").setActive(!auto.isOn);
    }
}
