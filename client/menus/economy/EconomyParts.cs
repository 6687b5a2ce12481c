/*
 * Registers the services and menus for coins, energy and purchases with the dependency injection
 * container. EnergyStatus and ExtraPresentBox keep the scene objects of the menu they were
 * initialized with, so a shared instance would serve only the menu that came last.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>Coins, energy and what they buy.</summary>
public static class EconomyParts
{
    public static void addTo(IServiceCollection services) => services
        .part<CoinManager>()
        .part<CoinPayment>()
        .part<MatchReward>()
        .part<EnergyManager>("energy_manager")
        .part<PricingManager>()
        .part<PricingUpdater>()
        .part<InvestmentManager>()
        .part<DailyFreeCoinsChecker>()
        .part<PresentBoxCoinsChecker>()
        .part<TimedItems>()
        .part<BoosterPayment>()
        .part<ShieldService>()
        .part<RewardOffers>()
        .part<CoinsAnimation>()
        // every menu has its own
        .AddTransient<CoinStatus>()
        .AddTransient<EnergyStatus>()
        .AddTransient<ExtraPresentBox>()
        .part<CoinsRewardMenu>()
        .part<RewardMenu>()
        .part<StoreMenu>();
}
