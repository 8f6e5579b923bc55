using Tessaro.Engine;

namespace Vantor;

/// <summary>Which settings the server may change, and how long its answer is good.</summary>
[Authored]
public sealed class GlobalRemoteConfigSettings : DataAsset
{
    /// <summary>In minutes.</summary>
    [Authored]
    public int cacheLifetime { get; set; }

    [Authored]
    public List<RemoteConfigSettings> settingsToFetch { get; set; } = [];
}
