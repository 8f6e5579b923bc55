namespace Tessaro.Core;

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
