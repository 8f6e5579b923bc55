using System.Text.Json;
using Tessaro.Core;

namespace Vantor.Tests;

/// <summary>A game server that answers when the test says so.</summary>
internal sealed class TestServer : IBackendManager
{
    private readonly Queue<(OnServiceCallSuccess? Success, OnServiceCallError? Error)> calls = [];

    public bool allowServerTimeUpdates { get; set; }

    public string dataVersion => "1";

    public int OpenCalls => calls.Count;

    public void UpdateDataVersion(string version)
    {
    }

    public void Load(Action<IBackendManager>? callback)
    {
    }

    public void SetSessionKey(string sessionKey)
    {
    }

    public void SetDefaultErrorHandler(OnServiceCallError? callback)
    {
    }

    public void Answer(string json) => calls.Dequeue().Success?.Invoke(JsonDocument.Parse(json).RootElement);

    public void Fail() => calls.Dequeue().Error?.Invoke(BackendResponseError.NetworkError, "No connection");

    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnServiceCallSuccess? successCallback) =>
        MakeServiceCallAsync(serviceCallPath, data, successCallback, null);

    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnServiceCallSuccess? successCallback, OnServiceCallError? errorCallback)
    {
        calls.Enqueue((successCallback, errorCallback));
        return null;
    }

    public TaskManager.TaskState? MakeByteBufferServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnByteBufferServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback) => throw new NotSupportedException();
}
