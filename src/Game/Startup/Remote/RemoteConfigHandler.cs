using Tessaro.Core;

namespace Vantor;

/// <summary>Fetches the remote parameters and puts them into force.</summary>
public sealed class RemoteConfigHandler(IRemoteConfig firebaseRemoteConfig, TimeSpan cacheLifetime)
{
    public Action? onSettingsFetched { get; set; }

    /// <summary>Called in place of <see cref="onSettingsFetched"/>; the log says why.</summary>
    public Action? onFailed { get; set; }

    public void FetchRemoteConfigs()
    {
        Debug.Log("#RemoteConfig# Fetching data...");
        FetchDataAsync();
    }

    public void FetchDataAsync() => firebaseRemoteConfig.Fetch(cacheLifetime, HandleFetchComplete);

    public void ActivateFirebaseConfigs() => firebaseRemoteConfig.Activate(HandleConfigsActivateComplete);

    public static bool TaskWasSuccessful(Exception? failure, string action)
    {
        if (failure is OperationCanceledException)
            Debug.LogError($"RemoteConfig# {action} was canceled.");
        else if (failure is not null)
            Debug.LogError($"RemoteConfig# {action} encountered an error {failure.Message}");
        else
            Debug.Log($"RemoteConfig# {action} was successful");
        return failure is null;
    }

    public void HandleFetchComplete(Exception? failure)
    {
        if (!TaskWasSuccessful(failure, "Fetch Data"))
        {
            onFailed?.Invoke();
            return;
        }

        Debug.Log($"#RemoteConfig# Fetch Time: {firebaseRemoteConfig.FetchTime:u}");
        ActivateFirebaseConfigs();
    }

    public void HandleConfigsActivateComplete(Exception? failure) =>
        (TaskWasSuccessful(failure, "ActivateFirebaseConfigs") ? onSettingsFetched : onFailed)?.Invoke();
}
