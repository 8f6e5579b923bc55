/*
 * Sorts the outcome of web requests and asks servers for the size of a reply. Status codes are
 * sorted into coarse categories, while AnyError relies on the call's own flags. A length query
 * runs as a task that sends a HEAD request, waits for it and hands the result to a callback.
 */
using System.Collections;
using System.Globalization;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>What a status code says in general.</summary>
public enum WebRequestStatus
{
    /// <summary>No reply yet.</summary>
    Incomplete = 0,

    /// <summary>No reply will come.</summary>
    SystemError = 1,
    InformationalResponse = 2,
    Success = 3,
    Redirection = 4,
    ClientError = 5,
    ServerError = 6,
    UnknownError = 7,
}

public static class WebRequestExtensions
{
    /// <summary>
    /// The arms are tried from the top, so -1 and 0 must stand before the ranges: 204 fails &lt;
    /// 200 and stops at &lt; 300 as Success, and 600 falls through to UnknownError.
    /// </summary>
    public static WebRequestStatus GetResponseCategory(long response) =>
        response switch
        {
            -1 => WebRequestStatus.Incomplete,
            0 => WebRequestStatus.SystemError,
            < 200 => WebRequestStatus.InformationalResponse,
            < 300 => WebRequestStatus.Success,
            < 400 => WebRequestStatus.Redirection,
            < 500 => WebRequestStatus.ClientError,
            < 600 => WebRequestStatus.ServerError,
            _ => WebRequestStatus.UnknownError,
        };

    public static WebRequestStatus GetResponseCategory(this HttpCall request) => GetResponseCategory(request.Status);

    public static bool AnyError(this HttpCall request) => request.IsNetworkError || request.IsHttpError;

    /// <summary>Asks how large the reply to this address would be; -1 where the server doesn't say.</summary>
    public static SequenceHandle GetContentLength(string url, Action<long> onComplete) =>
        TaskManager.CreateTask(AskForLength(url, onComplete), persistent: false).Start();

    public static SequenceHandle GetContentLength(this HttpCall request, Action<long> onComplete) =>
        GetContentLength(request.Url, onComplete);

    /// <summary>A new request to the same address, without headers and bodies.</summary>
    public static HttpCall CloneBasics(this HttpCall request) =>
        new(request.Url, request.Method) { MostRedirects = request.MostRedirects };

    private static IEnumerator AskForLength(string url, Action<long> onComplete)
    {
        using var request = new HttpCall(url, "HEAD");
        yield return request.Send();

        // A failed call leaves the header null, which doesn't parse, so the callback still runs
        // and gets -1.
        var header = request.AnyError() ? null : request.ResponseHeader("Content-Length");
        // NumberStyles.None accepts digits alone: 1234 is read as such, while a sign, a space or a
        // separator makes the length unknown.
        var isKnown = long.TryParse(header, NumberStyles.None, CultureInfo.InvariantCulture, out var length);
        onComplete(isKnown ? length : -1);
    }
}
