using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Overwrites the shipped settings with what the server says, once in a run, and keeps them.</summary>
public sealed class RemoteConfigService(IRemoteConfig firebaseRemoteConfig)
{
    private List<RemoteConfigSettings> settingsList = [];

    /// <param name="onRemoteConfigFetched">Also called when the fetch fails: the game goes on with the shipped values.</param>
    public void Initialize(GlobalRemoteConfigSettings globalRemoteConfigSettings, Action? onRemoteConfigFetched)
    {
        settingsList = globalRemoteConfigSettings.settingsToFetch;
        var defaults = settingsList.ToDictionary(settings => settings.parameterName, JsonOverlay.Write);
        Log.Info($"#RemoteConfig#Created a dictionary: {JsonSerializer.Serialize(defaults)}");
        firebaseRemoteConfig.SetDefaults(defaults);

        new RemoteConfigHandler(firebaseRemoteConfig, TimeSpan.FromMinutes(globalRemoteConfigSettings.cacheLifetime))
        {
            onSettingsFetched = () => OverwriteLocalSettingsWithFirebaseConfigs(onRemoteConfigFetched),
            onFailed = onRemoteConfigFetched,
        }.FetchRemoteConfigs();
    }

    /// <summary>Empty ones where there are none of this type.</summary>
    public T FindSettings<T>()
        where T : RemoteConfigSettings, new() => settingsList.OfType<T>().FirstOrDefault() ?? new T();

    public bool TryGetConfigValue(string parameterName, out ConfigValue configValue)
    {
        try
        {
            configValue = firebaseRemoteConfig.GetValue(parameterName);
            return true;
        }
        catch (Exception problem)
        {
            Log.Exception($"#RemoteConfig# No valid parameter is set up for the settings \"{parameterName}\"", problem);
            configValue = default;
            return false;
        }
    }

    private void OverwriteLocalSettingsWithFirebaseConfigs(Action? onDone)
    {
        settingsList.ForEach(Overwrite);
        onDone?.Invoke();
    }

    private void Overwrite(RemoteConfigSettings settings)
    {
        if (!TryGetConfigValue(settings.parameterName, out var value))
            return;

        if (value.IsRemote)
        {
            Log.Info($"#RemoteConfig#Config: {value.Text} Settings {JsonOverlay.Write(settings)}");
            Log.Info("#RemoteConfig#This should be successful");
            settings.OverwriteSettings(value);
        }
        else
        {
            Log.Info("#RemoteConfig#No suitable config found remotely. Values will not be overwritten");
        }

        Log.Info($"#RemoteConfig# {settings.parameterName} - IsEnabled:{settings.isEnabled}");
    }
}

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
