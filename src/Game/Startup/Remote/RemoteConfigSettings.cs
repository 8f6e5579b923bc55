using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Settings that are shipped with the game and that the server can change: see <c>content/remote-config.json</c>.</summary>
public abstract class RemoteConfigSettings : DataAsset
{
    /// <summary>The remote parameter whose value overwrites these settings.</summary>
    [Authored]
    public string parameterName { get; private set; } = "";

    [Authored]
    public bool isEnabled { get; private set; }

    /// <summary>Changes the fields that the value names. A value that doesn't fit changes nothing.</summary>
    public void OverwriteSettings(ConfigValue configValue)
    {
        try
        {
            JsonOverlay.Apply(this, configValue.Text);
            Debug.Log(ToString());
        }
        catch (JsonException problem)
        {
            // As an error: a logged exception would end the start, and so would every later one with the same value.
            Debug.LogError($"#RemoteConfig# Error overwriting settings -{problem.Message}");
        }
    }
}
