using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>Playing with other people: public tables, duels, friends.</summary>
public static class CompanyParts
{
    /// <summary>
    /// The seat holder is transient, so whoever asks the container for one gets an object of his
    /// own. Registering it as shared would make all its users work on the same seat holder.
    /// </summary>
    public static void addTo(IServiceCollection services) => services
        .part<PlayerInfoSubMenu>()
        .part<SelectPresentSubMenu>()
        .part<ChatMenu>()
        .part<MultiplayerUtil>()
        .part<MultiplayerPublicGamesSubMenu>()
        .AddTransient<OnlineGameSeatHolderSubMenu>()
        .part<MultiplayerMenu>()
        .part<WithFriendsMenu>()
        .part<ActiveDuel>()
        .part<DuelCoins>()
        .part<DuelClubsSubMenu>()
        .part<DuelMatchingUsersSubMenu>()
        .part<DuelWinnerUsersSubMenu>()
        .part<ClientDuels>()
        .part<DuelStatusInGameMenu>()
        .part<DuelMenu>()
        .part<FriendsManager>()
        .part<FriendsController>()
        .part<FriendsMenu>();
}
