using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

public delegate void OnByteBufferServiceCallSuccess(byte[] bytes);

public delegate void OnServiceCallError(BackendResponseError error, string message);

public delegate void OnServiceCallSuccess(JsonElement jsonResponse);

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

/// <summary>Why a call to the game server failed.</summary>
[Flags]
public enum BackendResponseError
{
    None = 0,
    Unknown = 1 << 0,
    RuntimeException = 1 << 1,
    InvalidUser = 1 << 2,
    InvalidAuth = 1 << 3,
    PathNotFound = 1 << 4,
    MissingParameters = 1 << 5,
    ServerError = 1 << 6,
    OutOfSync = 1 << 7,
    ServerMaintenance = 1 << 8,
    MalformedData = 1 << 9,
    RequiredUpdate = 1 << 10,
    AssetsOutOfDate = 1 << 11,
    InvalidSessionKey = 1 << 12,
    InvalidActions = 1 << 13,
    CouchbaseException = 1 << 14,
    UpdatedByUlvo = 1 << 15,
    DocumentNotFound = 1 << 16,
    DataOutOfDate = 1 << 17,
    InvalidClientVersion = 1 << 18,
    ConnectionLoss = 1 << 19,
    InvalidEvent = 1 << 20,
    ClientError = 1 << 26,
    NetworkTimeout = 1 << 27,
    NetworkError = 1 << 28,
}
