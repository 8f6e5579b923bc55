/*
 * Carries a failed request along with its exception; the short constructor builds the text from
 * the request through TryGetMessage.
 */
namespace Tessaro.Core;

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
        // Asked first, so that a request with both didTimeOut and isError set is reported as a
        // timeout.
        if (request.didTimeOut)
            return $"TzoWebRequest timed out at url: {request.url}";

        return request.isError
            ? $"TzoWebRequest failed at url: {request.url} with response code: {request.responseCode} and error: {request.error}"
            : "";
    }
}
