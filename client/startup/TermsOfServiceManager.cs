using core;

namespace client;

/// <summary>Remembers which version of the terms the player has agreed to.</summary>
public class TermsOfServiceManager(KeyValueStore store)
{
    private const int CURRENT_VERSION = 1;

    private readonly CachedStorageItem<int> acceptedVersion = new(store, "terms_of_service_accepted", -1);

    public bool hasAcceptedLatest() => acceptedVersion.value == CURRENT_VERSION;

    public void accept() => acceptedVersion.value = CURRENT_VERSION;
}
