/*
 * Gathers the player's name, looks, version, statistics and rating from their services into one
 * new ClientUser at each call.
 */
using core;

namespace client;

/// <summary>The player as servers and others see him.</summary>
public class PlayerProfile(
    UserInfoStorage userInfoStorage, AvatarService avatarService, FrameService frameService, AnimalsService animalsService,
    Statistics statistics, RatingStorage ratingStorage, GameConfig edition)
{
    /// <summary>A wish of 0 would count as none.</summary>
    private const float LOWEST_SKILL = 0.01f;

    /// <summary>
    /// The flag only chooses between online and offline rating. The requested skill is -1 when it
    /// is automatic; otherwise it is raised to at least 0.01, so a stored 0 is sent as 0.01 and 0.5
    /// stays 0.5.
    /// </summary>
    public ClientUser createClientUser(bool online) => new()
    {
        uuid = userInfoStorage.uuid, name = userInfoStorage.userName, imageId = avatarService.currentAvatar(),
        frame = frameService.currentFrame(), animal = animalsService.currentAnimal(),
        version = edition.version(), gamesWon = statistics.gamesWins(),
        missionsPassed = statistics.missionsPassed(),
        rating = online ? ratingStorage.onlineRating : ratingStorage.offlineRating,
        requestedComputerSkill = userInfoStorage.computerSkillAuto ? -1 : Math.Max(LOWEST_SKILL, userInfoStorage.computerSkill),
    };
}
