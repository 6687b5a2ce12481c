/*
 * Adds the start screen's classes to the service collection in one chain, which is handed back so
 * that the caller can go on chaining.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>The start screen and what lies over it.</summary>
public static class StartParts
{
    public static void addTo(IServiceCollection services) => services
        .part<PresentBox>()
        .part<SignInButtons>()
        .part<QuestProgress>()
        .part<IntroCardsSection>()
        .part<Greeting>()
        .part<IntroMenu>()
        .part<QuickGameSelectMenu>()
        .part<DailyFreeCoinsMenu>()
        .part<TermsOfServiceMenu>()
        .part<TutorialMenu>();
}
