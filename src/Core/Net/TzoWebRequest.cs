using System.Collections;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// One request with several attempts. An attempt that takes too long goes on beside the next one, and the first good
/// answer of any of them counts: a slow server isn't asked again once it has answered.
/// </summary>
/// <remarks>Failures aren't thrown. Read <see cref="didTimeOut"/>, then <see cref="isError"/>, then the reply, and dispose of it.</remarks>
public sealed class TzoWebRequest : IDisposable
{
    private const float MIN_WAIT_BETWEEN_REQUESTS = 0.5f;
    private const float MIN_REQUEST_DURATION = 1;

    private readonly Dictionary<string, string> requestHeaders = [];
    private readonly List<HttpCall> attempts = [];
    private readonly HttpForm? formData;
    private readonly int maxRetries;
    private readonly float secondsBetweenRetries;
    private readonly float timeoutSeconds;
    private HttpCall? currRequest;
    private Action<TzoWebRequest>? onComplete;
    private Task? task;
    private bool isAnswered;
    private int numAttempts;
    private DateTime currRequestEndTime;
    private DateTime finalTimeout;

    public TzoWebRequest(TzoWebRequestParams parameters, HttpForm? formData = null)
    {
        url = parameters.url;
        method = parameters.method;
        maxRetries = parameters.maxRetries;
        secondsBetweenRetries = Math.Max(MIN_WAIT_BETWEEN_REQUESTS, parameters.secondsBetweenRetries);
        timeoutSeconds = Math.Max(MIN_REQUEST_DURATION, parameters.timeoutSeconds);
        this.formData = formData;
    }

    public TzoWebRequest(TzoWebRequestParams parameters, List<FormSection> sections)
        : this(parameters, MakeForm(sections)) { }

    public string url { get; set; }

    public string method { get; set; }

    public bool aborted { get; private set; }

    /// <summary>The last attempt took too long; it may still be running.</summary>
    public bool didTimeOut { get; private set; }

    public bool isDone { get; private set; }

    public bool isActive => !isDone;

    /// <summary>The server answered at least once that it isn't ready yet.</summary>
    public bool isPending { get; private set; }

    public bool isNetworkError => currRequest?.IsNetworkError ?? false;

    public bool isHttpError => currRequest?.IsHttpError ?? false;

    public bool isError => isNetworkError || isHttpError;

    public string? error => currRequest?.Error;

    public long responseCode => currRequest?.Status ?? -1;

    public DownloadBuffer? downloadHandler => currRequest?.Download;

    public ulong downloadedBytes => currRequest?.DownloadedBytes ?? 0;

    public float downloadProgress => currRequest?.DownloadProgress ?? 0;

    public UploadBuffer? uploadHandler => currRequest?.Upload;

    public ulong uploadedBytes => currRequest?.UploadedBytes ?? 0;

    public float uploadProgress => currRequest?.UploadProgress ?? 0;

    private bool IsOverdue => DeviceTime.SteadyUtcNow >= (isPending ? finalTimeout : currRequestEndTime);

    public Dictionary<string, string> GetRequestHeaders() => requestHeaders;

    public string? GetRequestHeader(string name) => requestHeaders.GetValueOrDefault(name);

    /// <summary>Used by all attempts that start from now on.</summary>
    public void SetRequestHeader(string name, string val) => requestHeaders[name] = val;

    public void RemoveRequestHeader(string name) => requestHeaders.Remove(name);

    public void ClearRequestHeaders() => requestHeaders.Clear();

    public IReadOnlyList<KeyValuePair<string, string>> GetResponseHeaders() => currRequest?.ResponseHeaders ?? [];

    public string? GetResponseHeader(string name) => currRequest?.ResponseHeader(name);

    /// <summary>Asks how large the reply would be; -1 where the server doesn't say.</summary>
    public SequenceHandle GetContentLength(Action<long> onComplete) => WebRequestExtensions.GetContentLength(url, onComplete);

    /// <summary>Starts the first attempt. A request that is done may be sent again, also from its own callback.</summary>
    /// <param name="onRetryRequestFired">Called after each failed attempt that is followed by another one.</param>
    /// <param name="isPreviousPending">
    /// Whether a good reply only says that the server isn't ready yet; then it is asked again at once.
    /// </param>
    /// <param name="createDownloadHandler">Makes a buffer for each attempt; without it only a form's reply is kept.</param>
    /// <returns>What a sequence can wait for.</returns>
    public SequenceHandle Send(
        Action<TzoWebRequest>? onComplete = null,
        Action<TzoWebRequest>? onRetryRequestFired = null,
        Func<HttpCall, bool>? isPreviousPending = null,
        Func<DownloadBuffer>? createDownloadHandler = null,
        Func<UploadBuffer>? createUploadHandler = null
    )
    {
        if (!isDone && task is { IsAlive: true })
        {
            throw new InvalidOperationException(
                "[TzoWebRequest] Cannot send an alreading sending request. Wait until 'isActive' is false"
            );
        }

        ClearAllRequests();
        this.onComplete = onComplete;
        isDone = isPending = isAnswered = aborted = didTimeOut = false;
        numAttempts = 0;
        finalTimeout = DeviceTime.SteadyUtcNow.AddSeconds(
            Math.Truncate(timeoutSeconds * (maxRetries + 1) + secondsBetweenRetries * maxRetries)
        );

        var sending = task = new Task(Try(), autoStart: false);
        sending.Start();
        return sending.runHandle!;

        IEnumerator Try() =>
            TryUntilAnswered(
                () => BeginAttempt(createDownloadHandler, createUploadHandler),
                onRetryRequestFired,
                request => isPreviousPending?.Invoke(request) ?? false
            );
    }

    /// <summary>Gives up and tells the sender.</summary>
    /// <returns>False if it was done already.</returns>
    public bool Abort()
    {
        if (isDone)
            return false;

        task?.Stop();
        numAttempts = 0;
        didTimeOut = false;
        aborted = isDone = true;
        onComplete?.Invoke(this);
        if (isDone) // unless the callback has sent it again
            ClearAllRequests();
        return true;
    }

    public void Dispose()
    {
        if (!isDone)
            task?.Stop();
        ClearAllRequests();
    }

    public void ClearAllRequests()
    {
        foreach (var attempt in attempts)
            attempt.Dispose();
        attempts.Clear();
    }

    private static HttpForm MakeForm(List<FormSection> sections)
    {
        var form = new HttpForm();
        foreach (var section in sections)
            form.AddBinary(section.name, section.data, section.fileName, section.contentType);
        return form;
    }

    private IEnumerator TryUntilAnswered(
        Action beginAttempt,
        Action<TzoWebRequest>? onRetry,
        Func<HttpCall, bool> isPreviousPending
    )
    {
        while (!isAnswered)
        {
            beginAttempt();
            while (!HasAttemptEnded(isPreviousPending))
                yield return null;

            // When the whole time for a server that isn't ready is over, another attempt would only repeat the call.
            if (isAnswered || numAttempts > maxRetries || (isPending && didTimeOut))
                break;

            isPending |= !didTimeOut && !currRequest!.AnyError();
            if (isPending)
                continue;

            onRetry?.Invoke(this);
            if (!didTimeOut)
                ReleaseCurrent();
            yield return new Seconds(secondsBetweenRetries);

            AdoptAnswer(isPreviousPending); // a slow attempt may have been answered meanwhile
        }

        isDone = true;
        onComplete?.Invoke(this);
    }

    private void BeginAttempt(Func<DownloadBuffer>? createDownloadHandler, Func<UploadBuffer>? createUploadHandler)
    {
        currRequest = MakeCall();
        foreach (var (name, value) in requestHeaders)
            currRequest.SetHeader(name, value);
        if (createDownloadHandler is not null)
            currRequest.Download = createDownloadHandler();
        if (createUploadHandler is not null)
            currRequest.Upload = createUploadHandler();

        attempts.Add(currRequest);
        numAttempts++;
        didTimeOut = false;
        currRequestEndTime = DeviceTime.SteadyUtcNow.AddSeconds(Math.Truncate(timeoutSeconds));
        currRequest.Send();
    }

    private HttpCall MakeCall() =>
        (method, formData) switch
        {
            ("POST", not null) => HttpCall.Post(url, formData),
            ("PUT", not null) => HttpCall.Put(url, formData.Data),
            _ => new HttpCall(url, method) { Download = null },
        };

    /// <summary>By an answer to it or to an earlier one, by an error, or because it takes too long.</summary>
    private bool HasAttemptEnded(Func<HttpCall, bool> isPreviousPending)
    {
        AdoptAnswer(isPreviousPending);
        if (isAnswered || currRequest!.IsDone)
            return true;

        didTimeOut = IsOverdue;
        return didTimeOut;
    }

    /// <summary>Takes the earliest attempt with a good answer and ends the current one in its favour.</summary>
    private void AdoptAnswer(Func<HttpCall, bool> isPreviousPending)
    {
        var answer = attempts.Find(attempt => attempt.IsDone && !attempt.AnyError() && !isPreviousPending(attempt));
        if (answer is null)
            return;

        if (answer != currRequest)
            currRequest?.Abort();
        currRequest = answer;
        isAnswered = true;
        didTimeOut = false;
    }

    private void ReleaseCurrent()
    {
        currRequest!.Dispose();
        attempts.Remove(currRequest);
        currRequest = null;
    }
}

/// <summary>A request that failed or took too long.</summary>
public sealed class TzoWebRequestException(TzoWebRequest request, string message, Exception? inner = null)
    : Exception(message, inner)
{
    public TzoWebRequestException(TzoWebRequest request)
        : this(request, TryGetMessage(request)) { }

    public TzoWebRequest failedRequest { get; set; } = request;

    /// <summary>Empty for a request that succeeded.</summary>
    public static string TryGetMessage(TzoWebRequest request)
    {
        if (request.didTimeOut)
            return $"TzoWebRequest timed out at url: {request.url}";

        return request.isError
            ? $"TzoWebRequest failed at url: {request.url} with response code: {request.responseCode} and error: {request.error}"
            : "";
    }
}

/// <summary>Where a request goes, and how patient it is.</summary>
/// <param name="maxRetries">Attempts after the first.</param>
/// <param name="secondsBetweenRetries">Half a second at least.</param>
/// <param name="timeoutSeconds">Allowed to each attempt; whole seconds, one at least.</param>
public record struct TzoWebRequestParams(
    string url,
    string method,
    int maxRetries,
    float secondsBetweenRetries,
    float timeoutSeconds
);

/// <summary>One part of a form that carries files.</summary>
public sealed record FormSection(string name, byte[] data, string? fileName = null, string? contentType = null);
