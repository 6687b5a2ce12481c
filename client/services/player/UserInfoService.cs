using engine;

namespace client;

/// <summary>
/// Shows the picture and frame of a player. A picture that has to be fetched first is the usual face until it is there;
/// then menus and tables ask again. Main thread only.
/// </summary>
public class UserInfoService(
    AvatarService avatarService, FrameService frameService, ImageRepository imageRepository, RemoteFiles remoteFiles, FacebookService facebookService, BuildSettings settings)
{
    private const string DEFAULT = "avatars/default";
    private const string SERVER = "cloud";
    private const string ADDRESS = "url_";

    /// <summary>How the address's ":" travels.</summary>
    private const string COLON = "___";

    /// <summary>At the table and on the podium; menus paint their own.</summary>
    private const float SHOWN_UNITS = 200;

    private static readonly string[] BUILT_IN = ["avatar", "default", "character"];

    /// <summary>On a menu's object with the images "avatar" and "frame".</summary>
    public void adjustProfileImage(SceneObject userImage, string image, string frame)
    {
        EngineUtil.findObject(userImage, "avatar").get<Image>()!.sprite = findUserImageTexture(image);
        frameService.setUIFrame(EngineUtil.findObject(userImage, "frame").get<Image>()!, frame);
    }

    public void adjustOwnImage(SceneObject userImage) =>
        adjustProfileImage(userImage, avatarService.currentAvatar(), frameService.currentFrame());

    public void setUserImageToMaterial(Material material, string image) => material.mainTexture = findUserImageTexture(image);

    public Texture findUserImageTexture(string image)
    {
        bool isBuiltIn = Array.Exists(BUILT_IN, image.StartsWith);
        string path = isBuiltIn ? "avatars/" + image : image;
        bool isThere = isBuiltIn ? Resources.hasTexture(path) : findDownload(image) is { } download && imageRepository.has(image, download);
        return Resources.texture(isThere ? path : DEFAULT, SHOWN_UNITS);
    }

    /// <summary>Null for an id of no known form.</summary>
    private Func<byte[]>? findDownload(string image) =>
        image.StartsWith(SERVER) && settings.imageServerAddress.Length > 0
            ? () => remoteFiles.load(settings.imageServerAddress, $"faces/{image}.png")
        : image.StartsWith(FacebookService.PICTURE) ? () => facebookService.loadProfilePicture(image[FacebookService.PICTURE.Length..])
        : image.StartsWith(ADDRESS) ? () => remoteFiles.download(image[ADDRESS.Length..].Replace(COLON, ":"))
        : null;
}
