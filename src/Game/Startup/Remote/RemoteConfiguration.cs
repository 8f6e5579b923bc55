using Tessaro.Engine;

namespace Vantor;

/// <summary>The start's step for the remote configuration. It is fetched once in a run, and whatever fails, the start goes on.</summary>
public static class RemoteConfiguration
{
    public static void Start(IBackendManager server, EmbeddedAssetsLoader embedded, Action onReady)
    {
        var platform = ServiceLocator.Get<FirebaseService>()
            ?? ServiceLocator.Add(new FirebaseService(Stage.Current.Get<LocalAnalyticsPlatform>()));
        if (platform.isInitialized)
            Fetch();
        else
            platform.Initialize(Fetch, onFailed: onReady);

        void Fetch()
        {
            if (ServiceLocator.Has<RemoteConfigService>() || embedded.Borrow(ReadSettings) is not { } settings)
                onReady();
            else
                ServiceLocator.Add(new RemoteConfigService(new ServerRemoteConfig(server))).Initialize(settings, onReady);
        }
    }

    private static GlobalRemoteConfigSettings ReadSettings(EmbeddedBundle bundle) =>
        bundle.Get<GlobalRemoteConfigSettings>(nameof(GlobalRemoteConfigSettings));
}
