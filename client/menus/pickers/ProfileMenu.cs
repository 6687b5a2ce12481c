/*
 * Shows the player's name, picture and pet, and leads to the pickers where picture, frame and pet
 * are changed. Only the name is edited right here: setChangeUsernameSectionActive swaps the
 * buttons for an input field, and saveName stores the text and swaps them back. initialize wires
 * everything once, opened resets the menu to its plain view, and update reads the current values
 * from the services.
 */
using engine;

namespace client;

/// <summary>Who the player is to the others: his name, picture, frame and pet.</summary>
public class ProfileMenu(
    InQueue inQueue, UserInfoStorage userInfoStorage, UserInfoService userInfoService, AnimalsService animalsService,
    OnlineConnectionManager onlineConnectionManager, PlayableGame mainGame) : Menu("profile", "profile_menu")
{
    /// <summary>
    /// One row serves both initialize and localize: the scene's button, the key of its text and the
    /// menu it opens. A further picker needs only a row here and a button of that name in the
    /// scene.
    /// </summary>
    private static readonly (string button, string text, string menu)[] PICKERS =
    [
        ("avatar_button", "profile.select_avatar", "change_avatar"),
        ("frame_button", "profile.select_frame", "change_frame"),
        ("animal_button", "profile.select_animal", "change_animal"),
    ];

    /// <summary>Canvas units, upright and lying, with what concerns the account and without it.</summary>
    private static readonly (int upright, int lying) HEIGHT = (1430, 820);
    private static readonly (int upright, int lying) LOCAL_HEIGHT = (1300, 760);

    private TextInput usernameInput = null!;

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        foreach ((string button, _, string menu) in PICKERS)
        {
            onClick(button, () => inQueue.post(GameMovesProcedureMessage.openMenu(menu)));
        }
        // who plays alone has nobody to show it to
        find("animal_button").setActive(mainGame.hasOpponents);
        onClick("delete_button", () => inQueue.post(GameMovesProcedureMessage.openMenu("delete_account")));
        onClick("username_button", () => setChangeUsernameSectionActive(true));
        onClick("button_save", saveName);
        usernameInput = find("input").get<TextInput>()!;
        // White space is let through so that a name can have several words, which is why saveName
        // has to check for a name made of nothing else.
        usernameInput.accepts = typed => char.IsLetterOrDigit(typed) || char.IsWhiteSpace(typed);
        // Submitting the field does the same as the save button.
        usernameInput.submitted.add(_ => saveName());
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        // An edit left unfinished at the last visit is dropped; the stored name is loaded again
        // when editing starts.
        setChangeUsernameSectionActive(false);
        update();
    }

    public override void localize()
    {
        setText("title", Loc.t("profile.title"));
        setText("username_button", Loc.t("profile.change_username"));
        setText("button_save", Loc.t("common.save"));
        setText("delete_button", Loc.t("common.delete"));
        setText("delete_text", Loc.t("profile.delete_text"));
        foreach ((string button, string text, _) in PICKERS)
        {
            setText(button, Loc.t(text));
        }
    }

    public override void update()
    {
        userInfoService.adjustOwnImage(find("current_image"));
        string animal = animalsService.currentAnimal();
        // NONE stands for no pet, and then the picture is hidden.
        find("current_animal").setActive(animal != AnimalsService.NONE);
        animalsService.setUIAnimal(find("current_animal").get<Image>()!, animal);
        setText("current_username", userInfoStorage.userName);
        // there is no account without a server
        bool hasAccount = onlineConnectionManager.isConfigured;
        find("delete_section").setActive(hasAccount);
        // Without the account section the content is shorter, 1300 instead of 1430 units when
        // upright.
        find("menu_content").area!.height = inUnits(hasAccount ? HEIGHT : LOCAL_HEIGHT);
    }

    private void setChangeUsernameSectionActive(bool isEdited)
    {
        find("change_username").setActive(isEdited);
        find("change_buttons").setActive(!isEdited);
        if (isEdited)
        {
            usernameInput.text = userInfoStorage.userName;
            usernameInput.focus();
        }
    }

    private void saveName()
    {
        // A name of blanks alone trims to length 0: nothing is stored and the field stays open for
        // another try.
        if (usernameInput.text.Trim().Length > 0)
        {
            userInfoStorage.userName = usernameInput.text;
            setChangeUsernameSectionActive(false);
            // Posted after the name is stored, so whoever handles the message can read the new
            // one.
            inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        }
    }
}
