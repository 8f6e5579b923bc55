/*
 * Computes a game's call at once and delays only the callback. Both kinds of call add the platform
 * and session to the fields, ask the server directly, and pass the result to HandOver. That counts
 * the call as open and posts the callback to the current stage. The call methods return null
 * instead of a task state, so a caller learns the outcome from its callback alone.
 */
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// Carries a game's calls to a server in the same process. The reply is handed over at the start of the next frame, and
/// both sides read the run's clock, so that a stepped run repeats.
/// </summary>
public sealed class InProcessBackend(GameServer server, string platformId) : IBackendManager
{
    private OnServiceCallError? defaultErrorHandler;
    private string sessionKey = "";

    public string dataVersion { get; private set; } = "-1";

    public bool allowServerTimeUpdates { get; set; } = true;

    /// <summary>While there are any, no time should pass for the game.</summary>
    public int OpenCalls { get; private set; }

    public void UpdateDataVersion(string version) => dataVersion = version;

    public void Load(Action<IBackendManager>? callback) => callback?.Invoke(this);

    public void SetSessionKey(string sessionKey) => this.sessionKey = sessionKey;

    public void SetDefaultErrorHandler(OnServiceCallError? callback) => defaultErrorHandler = callback;

    /// <summary>
    /// The default handler is picked when the call is made, so replacing it later doesn't change
    /// calls that are still open.
    /// </summary>
    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnServiceCallSuccess? successCallback) =>
        MakeServiceCallAsync(serviceCallPath, data, successCallback, defaultErrorHandler);

    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnServiceCallSuccess? successCallback, OnServiceCallError? errorCallback)
    {
        // The server has done its work before this method returns. The reply is turned into a JSON
        // snapshot here, so the later callback reads it as it was at the time of the call.
        var reply = JsonSerializer.SerializeToElement(server.Answer(serviceCallPath, WithIdentity(data), DeviceTime.UtcNow));
        HandOver(() =>
        {
            if (reply.GetProperty("success").GetInt32() == 1) successCallback?.Invoke(reply);
            else errorCallback?.Invoke(ReadError(reply), reply.GetProperty("message").GetString() ?? "N/A");
        });
        return null;
    }

    public TaskManager.TaskState? MakeByteBufferServiceCallAsync(
        string serviceCallPath, Dictionary<string, string>? data, OnByteBufferServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback)
    {
        var bytes = server.GetContentFile(serviceCallPath, WithIdentity(data), DeviceTime.UtcNow);
        HandOver(() => successCallback?.Invoke(bytes));
        return null;
    }

    /// <summary>
    /// Underscores and case are ignored, so SOME_ERROR would match a member SomeError. A null or
    /// unmatched text becomes Unknown.
    /// </summary>
    private static BackendResponseError ReadError(JsonElement reply) =>
        Enum.TryParse<BackendResponseError>(reply.GetProperty("error").GetString()?.Replace("_", ""), ignoreCase: true, out var error)
            ? error
            : BackendResponseError.Unknown;

    /// <summary>
    /// Works on a copy, so the caller's dictionary stays as it was. Fields of the same names are
    /// overwritten.
    /// </summary>
    private Dictionary<string, string> WithIdentity(Dictionary<string, string>? data) =>
        new(data ?? []) { ["platformId"] = platformId, ["sessionKey"] = sessionKey };

    private void HandOver(Action answer)
    {
        OpenCalls++;
        Stage.Current.Post(() =>
        {
            // Counted down before the callback runs, so a callback that throws leaves no call
            // open, and one that makes a new call takes the count from 1 to 0 and back to 1.
            OpenCalls--;
            answer();
        });
    }
}
