using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>The player's profile and what he chooses for it.</summary>
public static class PickerParts
{
    public static void addTo(IServiceCollection services) => services
        .part<ProfileMenu>()
        .part<ChangeAvatarMenu>()
        .part<ChangeFrameMenu>()
        .part<ChangeAnimalMenu>()
        .part<ChangeBackgroundMenu>()
        .part<ChangeComputerPlayerMenu>();
}
