using core;
using engine;

namespace client;

/// <summary>The pictures of a team's members, which a menu holds as "profile_image_0" to "profile_image_3", or "profile_image" for one.</summary>
public static class MemberPictures
{
    private const int LARGEST_TEAM = 4;

    public static void showMembers(this UserInfoService userInfoService, SceneObject holder, params IReadOnlyList<PlayerInfo?> members)
    {
        for (int i = 0; i < LARGEST_TEAM && (holder.find("profile_image_" + i) ?? (i == 0 ? holder.find("profile_image") : null)) is { } picture; i++)
        {
            picture.setActive(i < members.Count);
            if (i < members.Count && members[i] is { } member)
            {
                userInfoService.adjustProfileImage(picture, member.imageId, member.frame);
            }
        }
    }
}
