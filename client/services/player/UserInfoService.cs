using engine;

namespace client;

/// <summary>Shows the picture and frame of a player.</summary>
public class UserInfoService(FrameService frameService)
{
    private const string DEFAULT = "default";

    private static readonly string[] builtIn = ["avatar", DEFAULT, "character"];

    /// <summary>On a menu's object with the images "avatar" and "frame".</summary>
    public void adjustProfileImage(SceneObject userImage, string image, string frame)
    {
        EngineUtil.findObject(userImage, "avatar").get<Image>()!.sprite = findUserImageTexture(image);
        frameService.setUIFrame(EngineUtil.findObject(userImage, "frame").get<Image>()!, frame);
    }

    public void setUserImageToMaterial(Material material, string image) => material.mainTexture = findUserImageTexture(image);

    public static Texture findUserImageTexture(string image) =>
        Resources.texture("avatars/" + (Array.Exists(builtIn, image.StartsWith) ? image : DEFAULT));
}
