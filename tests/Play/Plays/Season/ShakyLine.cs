using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A connection that now and then loses a call on its way to the server, or the answer on its way back.</summary>
internal sealed class ShakyLine(IBackendManager line, Random random) : IBackendManager
{
    public string dataVersion => line.dataVersion;

    /// <summary>One call of so many is lost; 0 for none.</summary>
    public int LosesOneOf { get; set; }

    public int Losses { get; private set; }

    /// <summary>Whether the last call got to the server.</summary>
    public bool HasReachedServer { get; private set; }

    public bool allowServerTimeUpdates
    {
        get => line.allowServerTimeUpdates;
        set => line.allowServerTimeUpdates = value;
    }

    public void UpdateDataVersion(string version) => line.UpdateDataVersion(version);

    public void Load(Action<IBackendManager>? callback) => line.Load(callback);

    public void SetSessionKey(string sessionKey) => line.SetSessionKey(sessionKey);

    public void SetDefaultErrorHandler(OnServiceCallError? callback) => line.SetDefaultErrorHandler(callback);

    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnServiceCallSuccess? successCallback) =>
        MakeServiceCallAsync(serviceCallPath, data, successCallback, null);

    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnServiceCallSuccess? successCallback, OnServiceCallError? errorCallback)
    {
        HasReachedServer = !IsLost();
        if (HasReachedServer && !IsLost()) return line.MakeServiceCallAsync(serviceCallPath, data, successCallback, errorCallback);

        if (HasReachedServer) line.MakeServiceCallAsync(serviceCallPath, data, null, null);
        Stage.Current.Post(() => errorCallback?.Invoke(BackendResponseError.NetworkError, "The line was cut"));
        return null;
    }

    public TaskManager.TaskState? MakeByteBufferServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnByteBufferServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback) =>
        line.MakeByteBufferServiceCallAsync(serviceCallPath, data, successCallback, errorCallback);

    private bool IsLost()
    {
        if (LosesOneOf == 0 || random.Next(LosesOneOf) > 0) return false;

        Losses++;
        return true;
    }
}
