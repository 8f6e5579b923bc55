/*
 * Stands in for the server in two ways. Ordinary calls wait in a queue until the test settles the
 * oldest with Answer or Fail. Calls for files need no such step: they are looked up in Files by a
 * posted action on the current stage.
 */
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>A game server that answers when the test says so.</summary>
internal sealed class TestServer : IBackendManager
{
    /// <summary>
    /// First in, first out: with two calls open, the first Answer belongs to the earlier one.
    /// </summary>
    private readonly Queue<(OnServiceCallSuccess? Success, OnServiceCallError? Error)> calls = [];

    public event Action<int>? onSeedTokenChange;

    public bool allowServerTimeUpdates { get; set; }

    public bool includeGameServiceId { get; set; }

    public string dataVersion => "1";

    /// <summary>The content files, by their calls and ids. Any other file is missing.</summary>
    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>
    /// Holds missing files too, since a file is noted before it is looked up.
    /// </summary>
    public List<string> FilesAskedFor { get; } = [];

    public int OpenCalls => calls.Count;

    /// <summary>What the newest call sent.</summary>
    public Dictionary<string, string> Sent { get; private set; } = [];

    public void UpdateDataVersion(string version) { }

    public void Load(Action<IBackendManager>? callback) { }

    public void SetSessionKey(string sessionKey) { }

    public void SetDefaultErrorHandler(OnServiceCallError? callback) { }

    public void TellSeedToken(int token) => onSeedTokenChange?.Invoke(token);

    /// <summary>
    /// The call leaves the queue before its callback runs, so a callback may make a new call. With
    /// no call open this throws.
    /// </summary>
    public void Answer(string json) => calls.Dequeue().Success?.Invoke(JsonDocument.Parse(json).RootElement);

    public void Fail() => calls.Dequeue().Error?.Invoke(BackendResponseError.NetworkError, "No connection");

    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnServiceCallSuccess? successCallback
    ) => MakeServiceCallAsync(serviceCallPath, data, successCallback, null);

    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback
    )
    {
        // Keeps the caller's own dictionary, not a copy; a call without data leaves an empty one.
        Sent = data ?? [];
        calls.Enqueue((successCallback, errorCallback));
        return null;
    }

    public TaskManager.TaskState? MakeByteBufferServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnByteBufferServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback
    )
    {
        // The path and then the values, without their keys: "Get" with the values "a" and "b"
        // becomes "Get a b". Keys of Files have to be written that way.
        var file = string.Join(' ', (data?.Values ?? Enumerable.Empty<string>()).Prepend(serviceCallPath));
        FilesAskedFor.Add(file);
        // Files is read when the posted action runs, not when the call is made. A stage must be
        // current.
        Stage.Current.Post(() =>
        {
            if (Files.TryGetValue(file, out var bytes))
                successCallback?.Invoke(bytes);
            else
                errorCallback?.Invoke(BackendResponseError.PathNotFound, $"No {file}");
        });
        return null;
    }
}
