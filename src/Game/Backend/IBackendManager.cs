using Tessaro.Core;

namespace Vantor;

/// <summary>The way to the game server: each call answers exactly one of its callbacks, never within the call itself.</summary>
public interface IBackendManager
{
    /// <summary>Replies bring a new token for the player's random rewards.</summary>
    event Action<int>? onSeedTokenChange;

    /// <summary>The version of the content files that the server wants played; "-1" until it has said so.</summary>
    string dataVersion { get; }

    /// <summary>Whether the times in replies correct the game's clock.</summary>
    bool allowServerTimeUpdates { get; set; }

    /// <summary>Whether calls tell who the player is at the platform's game service.</summary>
    bool includeGameServiceId { get; set; }

    void UpdateDataVersion(string version);

    void Load(Action<IBackendManager>? callback);

    void SetSessionKey(string sessionKey);

    void SetDefaultErrorHandler(OnServiceCallError? callback);

    /// <returns>The running call, to stop it; none where there is nothing to stop.</returns>
    TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnServiceCallSuccess? successCallback
    );

    TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback
    );

    TaskManager.TaskState? MakeByteBufferServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnByteBufferServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback
    );
}
