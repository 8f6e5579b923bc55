using Tessaro.Engine;

namespace Vantor;

/// <summary>The configuration that the game needs before it has any bundle. It is read once from the embedded one.</summary>
public sealed class BuiltInConfiguration
{
    public BuiltInConfiguration()
    {
        var bundle = Stage.Current.Get<EmbeddedBundle>();
        bundle.Acquire(new EmbeddedAssetsConfig());
        try
        {
            Backend = bundle.Get<BackendConfiguration>(nameof(BackendConfiguration));
            Environment = bundle.Get<EnvironmentConfiguration>(nameof(EnvironmentConfiguration));
            Build = bundle.Get<BuildConfig>(BuildConfig.CONFIG_NAME);
            Advertising = bundle.Get<AdvertisingApiKeys>(AdvertisingApiKeys.ResourceName);
            Trackwell = bundle.Get<VantorTrackwellConfig>(nameof(VantorTrackwellConfig));
        }
        finally
        {
            bundle.Release();
        }
    }

    public static BuiltInConfiguration Current => Stage.Current.Get<BuiltInConfiguration>();

    public BackendConfiguration Backend { get; }

    public EnvironmentConfiguration Environment { get; }

    public BuildConfig Build { get; }

    public AdvertisingApiKeys Advertising { get; }

    public VantorTrackwellConfig Trackwell { get; }
}
