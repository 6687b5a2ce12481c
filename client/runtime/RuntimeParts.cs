/*
 * Registers the services of the runtime in one chain on the collection it is given, and returns
 * nothing. The container creates them later and fills their constructors, so a class here can take
 * another as a parameter.
 */
using core;
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>What everything else stands on: the connections and their messages, threads, storage, languages.</summary>
public static class RuntimeParts
{
    /// <summary>
    /// The lambdas run only when their singleton is first requested. BuildSettings then needs
    /// TextResources and GameConfig, which this chain doesn't register: both must be in the
    /// collection by the time the container is built, or GetRequiredService throws.
    /// </summary>
    public static void addTo(IServiceCollection services) => services
        .part<SerializersPool>()
        .part<Serializer>()
        .part<ConnectionPool>()
        .part<ConnectionWriters>()
        .part<ConnectionReaders>()
        .part<ConnectionChecker>()
        .part<ActiveServerConnections>()
        .part<InQueue>()
        .part<ClientSender>()
        .part<Dispatcher>()
        .part<OnlineConnectionThread>()
        .part<OnlineConnectionTracker>()
        .part<InternetConnectionCheck>()
        .part<OnlineConnectionManager>()
        .part<ReconnectTokenServerMsgProcessor>()
        .part<ServerGameInfos>()
        .part<ActiveGame>()
        .AddSingleton(_ => new BackgroundThreadExecutor())
        .part<MainThreadExecutor>("main_thread_executor", "main_thread_executor_fixed")
        .part<LocalMessagesController>("local_message_controller")
        .part<UpdateScript>()
        .part<OrientationManager>()
        .part<SpinnerManager>("spinner_manager")
        .part<UiMessages>("ui_messages")
        .AddSingleton(client => BuildSettings.load(client.GetRequiredService<TextResources>(), client.GetRequiredService<GameConfig>().mainGame))
        .part<LanguageKeeper>()
        .part<GlobalLocalization>()
        .part<NotificationLocalization>()
        .part<UserInfoStorage>()
        .part<SettingsStorage>()
        .part<CoreSettingsStorage>()
        .part<CardSettingsStorage>()
        .part<Lifecycle>()
        .part<IntroCardsConfig>()
        .part<AnalyticsBackend>();
}
