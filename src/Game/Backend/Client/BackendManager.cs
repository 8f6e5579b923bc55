/*
 * Turns each call into a coroutine that builds a signed POST request, sends it and ends in a
 * success or an error callback. The MakeServiceCallAsync overloads fill in defaults and lead into
 * MakeServiceCallSequence, which Start runs as a task. MakeRequest adds the player's identity,
 * joins the address and has the signer sign the fields. JSON replies go on to Answer with the
 * moment of asking, while byte replies go straight to the caller. Settings such as the session
 * key, retries and timeout are shared by all calls and read when a request is built.
 */
using System.Collections;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;

namespace Vantor;

/// <summary>
/// The game's one way to its server. Signs every call for the player, tries again where the line fails, and answers with the
/// reply or with one error. Other news in a reply raises events, before the caller gets the answer.
/// </summary>
public sealed partial class BackendManager : IBackendManager
{
    /// <summary>
    /// Finished tasks stay in here until the next Start clears them out, which is why OpenCalls
    /// filters by IsAlive instead of taking the list's length.
    /// </summary>
    private readonly List<TaskManager.TaskState> calls = [];
    private readonly RequestSigner signer;
    private readonly bool appendClientVersion;
    private OnServiceCallError? defaultErrorHandler;
    private float timeoutSeconds;
    private int maxRetries;
    private float secondsBetweenRetries;

    /// <param name="appendClientVersion">Whether the server wants the game's version in the address.</param>
    /// <param name="passPhrase">Deciphers the secret; null takes the one that came with the program.</param>
    public BackendManager(
        string serviceBaseUrl,
        float timeoutSeconds,
        int maxRetries,
        float secondsBetweenRetries,
        string encryptedAppSecret,
        bool appendClientVersion,
        string? passPhrase = null
    )
    {
        this.serviceBaseUrl = serviceBaseUrl;
        this.timeoutSeconds = timeoutSeconds;
        this.maxRetries = maxRetries;
        this.secondsBetweenRetries = secondsBetweenRetries;
        this.appendClientVersion = appendClientVersion;
        // The program's own secrets are read only if no pass phrase is given. The signer keeps the
        // deciphered secret for as long as this object lives.
        signer = new(StringCipher.Decrypt(encryptedAppSecret, passPhrase ?? BackendSecrets.Read().BackendPassPhrase));
    }

    public string serviceBaseUrl { get; }

    /// <summary>Of the signed-in player; empty before.</summary>
    public string sessionKey { get; private set; } = "";

    /// <summary>
    /// Goes out with each request as "assetVersion", so it is "-1" there until UpdateDataVersion is
    /// called.
    /// </summary>
    public string dataVersion { get; private set; } = "-1";

    public bool leaderboardEnabled { get; private set; }

    public bool isRewardedLeaderboardHidden { get; private set; }

    public bool allowServerTimeUpdates { get; set; } = true;

    public bool includeGameServiceId { get; set; } = true;

    /// <summary>Calls without an answer yet. A stepped run lets no time pass meanwhile.</summary>
    public int OpenCalls => calls.Count(static call => call.IsAlive);

    /// <summary>
    /// Back to the starting state for identity and clock: after the reset the next reply's time
    /// counts, however late it is. The callback runs before this method returns.
    /// </summary>
    public void Load(Action<IBackendManager>? callback)
    {
        includeGameServiceId = true;
        serverTimes.Reset();
        callback?.Invoke(this);
    }

    /// <summary>
    /// A call that still waits for its condition goes out with the new key, since the key is read
    /// only when the request is built.
    /// </summary>
    public void SetSessionKey(string sessionKey) => this.sessionKey = sessionKey;

    public void UpdateDataVersion(string version) => dataVersion = version;

    public void UpdateMaxRetries(int retries) => maxRetries = retries;

    public void UpdateSecondsBetweenRetries(float seconds) => secondsBetweenRetries = seconds;

    /// <summary>
    /// Like the two retry settings, this reaches only requests built from now on; one that has been
    /// sent keeps its old values.
    /// </summary>
    public void UpdateTimeoutInterval(float interval) => timeoutSeconds = interval;

    public void SetLeaderboardEnabled(bool isEnabled) => leaderboardEnabled = isEnabled;

    public void SetRewardedLeaderboardHidden(bool isHidden) => isRewardedLeaderboardHidden = isHidden;

    public void SetDefaultErrorHandler(OnServiceCallError? callback) => defaultErrorHandler = callback;

    /// <summary>
    /// The default handler is looked up at this moment, so replacing it later doesn't change who
    /// hears of this call's failure.
    /// </summary>
    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnServiceCallSuccess? successCallback
    ) => MakeServiceCallAsync(serviceCallPath, data, successCallback, defaultErrorHandler);

    /// <summary>
    /// A null errorCallback here means that a failure is reported to nobody; the default handler
    /// doesn't step in.
    /// </summary>
    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback
    ) => MakeServiceCallAsync(serviceCallPath, data, successCallback, errorCallback, static () => false);

    /// <param name="waitForCondition">Asked once a frame: the call is held back as long as it's true.</param>
    public TaskManager.TaskState? MakeServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback,
        Func<bool> waitForCondition
    ) => Start(MakeServiceCallSequence(serviceCallPath, data ?? [], successCallback, errorCallback, waitForCondition));

    /// <summary>
    /// Neither waits for a condition nor asks again on a pending status, and the reply's bytes are
    /// not read as JSON on the way.
    /// </summary>
    public TaskManager.TaskState? MakeByteBufferServiceCallAsync(
        string serviceCallPath,
        Dictionary<string, string>? data,
        OnByteBufferServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback
    ) => Start(MakeByteBufferServiceCallSequence(serviceCallPath, data ?? [], successCallback, errorCallback));

    /// <summary>
    /// Handlers get a message that is never null or empty: "N/A" takes the place of a missing one.
    /// </summary>
    private static void FireBackendError(BackendResponseError error, string? message, OnServiceCallError? callback) =>
        callback?.Invoke(error, string.IsNullOrEmpty(message) ? "N/A" : message);

    /// <summary>The server is busy with the call and wants to be asked again.</summary>
    private static bool CheckPending(HttpCall request)
    {
        try
        {
            return JsonElement.Parse(request.Download!.Bytes).TryGetString(out var status, "status") && status == "pending";
        }
        catch (JsonException)
        {
            // A reply that isn't JSON can't say "pending", so it counts as final and goes on to
            // the normal handling.
            return false;
        }
    }

    private static BackendResponseError? FailureOf(TzoWebRequest request)
    {
        // The timeout is checked first, so that a call that timed out is reported as
        // NetworkTimeout even if it also counts as an error. Null means that the reply can be
        // read.
        if (request.didTimeOut)
            return BackendResponseError.NetworkTimeout;
        if (!request.isError)
            return null;

        return WebRequestExtensions.GetResponseCategory(request.responseCode) is WebRequestStatus.ServerError
            ? BackendResponseError.ServerError
            : BackendResponseError.NetworkError;
    }

    private TaskManager.TaskState Start(IEnumerator call)
    {
        calls.RemoveAll(static call => !call.IsAlive);
        var task = TaskManager.CreateTask(call, persistent: false);
        task.Start();
        calls.Add(task);
        return task;
    }

    /// <summary>
    /// As an iterator, this runs only when its task is stepped. The data dictionary is therefore
    /// read and filled after the wait, and callers shouldn't change it in the meantime.
    /// </summary>
    private IEnumerator MakeServiceCallSequence(
        string path,
        Dictionary<string, string> data,
        OnServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback,
        Func<bool> waitForCondition
    )
    {
        while (waitForCondition())
            yield return null;

        // Taken after the wait and before sending: time spent held back must not count as time
        // under way when the server's clock is judged.
        var asked = CallStart.Now;
        // Disposed only when the sequence ends, so the request outlives the callback that gets its
        // reply.
        using var request = MakeRequest(path, data);
        yield return request.Send(isPreviousPending: CheckPending, createDownloadHandler: static () => new DownloadBuffer());

        if (FailureOf(request) is { } failure)
            FireBackendError(failure, TzoWebRequestException.TryGetMessage(request), errorCallback);
        else
            Answer(request.downloadHandler!.Bytes, asked, successCallback, errorCallback);
    }

    private IEnumerator MakeByteBufferServiceCallSequence(
        string path,
        Dictionary<string, string> data,
        OnByteBufferServiceCallSuccess? successCallback,
        OnServiceCallError? errorCallback
    )
    {
        using var request = MakeRequest(path, data);
        yield return request.Send(createDownloadHandler: static () => new DownloadBuffer());

        if (FailureOf(request) is { } failure)
            FireBackendError(failure, TzoWebRequestException.TryGetMessage(request), errorCallback);
        else
            successCallback?.Invoke(request.downloadHandler!.Bytes);
    }

    private TzoWebRequest MakeRequest(string path, Dictionary<string, string> data)
    {
        // Has to come before signing, because the signature covers the fields present at that
        // point.
        AddIdentity(data);
        var parameters = new TzoWebRequestParams(UrlOf(path), "POST", maxRetries, secondsBetweenRetries, timeoutSeconds);
        return new TzoWebRequest(parameters, signer.SignRequest(data));
    }

    private string UrlOf(string path)
    {
        string[] parts = appendClientVersion ? [serviceBaseUrl, ApplicationUtilities.version, path] : [serviceBaseUrl, path];
        // Joins with one slash by looking only at the end of the left part: "base/", "ver" and
        // "service/isUIDLinked" give "base/ver/service/isUIDLinked". A path should therefore start
        // without a slash, or it gets two.
        return parts.Aggregate(static (left, right) => left.EndsWith('/') ? left + right : $"{left}/{right}");
    }

    /// <summary>Throws if the caller has set one of these fields, since the call would speak for another player.</summary>
    private void AddIdentity(Dictionary<string, string> data)
    {
        // Writes into the caller's own dictionary. Add throws on a name that exists, so a
        // dictionary that has been through one call can't be used for a second.
        data.Add("clientVersion", ApplicationUtilities.version);
        data.Add("sessionKey", sessionKey);
        data.Add(
            "platform",
            ApplicationUtilities.platform switch
            {
                RuntimePlatform.Android => "android",
                RuntimePlatform.IOS => "ios",
                _ => throw new PlatformNotSupportedException("Platform not supported"),
            }
        );
        data.Add("platformId", PlayerID.GetPlayerID());
        data.Add("assetVersion", dataVersion);

        // A caller that names both fields, as LinkUserAccount does for the account to be linked,
        // keeps its values. If only one is set, both are overwritten below, so that id and name
        // belong together.
        if (!includeGameServiceId || (data.ContainsKey("gameServiceId") && data.ContainsKey("gameServiceName")))
            return;
        // Without a service or a user id the call still goes out, just without these two fields.
        if (ServiceLocator.Get<IFirstPartyService>() is not { } service || service.GetUserId() is not { Length: > 0 } userId)
            return;

        data["gameServiceId"] = userId;
        data["gameServiceName"] = service.GetServiceName();
    }
}
