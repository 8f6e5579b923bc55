using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fetches the remote parameters and puts them into force.</summary>
public sealed class RemoteConfigHandler(IRemoteConfig firebaseRemoteConfig, TimeSpan cacheLifetime)
{
    public Action? onSettingsFetched { get; set; }

    /// <summary>Called in place of <see cref="onSettingsFetched"/>; the log says why.</summary>
    public Action? onFailed { get; set; }

    public void FetchRemoteConfigs()
    {
        Log.Info("#RemoteConfig# Fetching data...");
        FetchDataAsync();
    }

    public void FetchDataAsync() => firebaseRemoteConfig.Fetch(cacheLifetime, HandleFetchComplete);

    public void ActivateFirebaseConfigs() => firebaseRemoteConfig.Activate(HandleConfigsActivateComplete);

    public static bool TaskWasSuccessful(Exception? failure, string action)
    {
        if (failure is OperationCanceledException)
            Log.Error($"RemoteConfig# {action} was canceled.");
        else if (failure is not null)
            Log.Error($"RemoteConfig# {action} encountered an error {failure.Message}");
        else
            Log.Info($"RemoteConfig# {action} was successful");
        return failure is null;
    }

    public void HandleFetchComplete(Exception? failure)
    {
        if (!TaskWasSuccessful(failure, "Fetch Data"))
        {
            onFailed?.Invoke();
            return;
        }

        Log.Info($"#RemoteConfig# Fetch Time: {firebaseRemoteConfig.FetchTime:u}");
        ActivateFirebaseConfigs();
    }

    public void HandleConfigsActivateComplete(Exception? failure) =>
        (TaskWasSuccessful(failure, "ActivateFirebaseConfigs") ? onSettingsFetched : onFailed)?.Invoke();
}

/// <summary>A service that hands out remote parameters. Its callbacks get null for success, else what went wrong.</summary>
public interface IRemoteConfig
{
    /// <summary>When the newest values were fetched.</summary>
    DateTime FetchTime { get; }

    void SetDefaults(IReadOnlyDictionary<string, string> defaults);

    /// <param name="cacheLifetime">Values that are younger are used again without a request.</param>
    void Fetch(TimeSpan cacheLifetime, Action<Exception?> onComplete);

    /// <summary>From now on <see cref="GetValue"/> gives the fetched values.</summary>
    void Activate(Action<Exception?> onComplete);

    ConfigValue GetValue(string parameterName);
}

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
            Log.Info(ToString());
        }
        catch (JsonException problem)
        {
            // As an error: a logged exception would end the start, and so would every later one with the same value.
            Log.Error($"#RemoteConfig# Error overwriting settings -{problem.Message}");
        }
    }
}
