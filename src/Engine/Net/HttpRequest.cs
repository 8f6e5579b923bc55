namespace Tessaro.Engine;

/// <summary>A request as a transport gets it: complete and unchanging, but for the progress that it reports.</summary>
public sealed record HttpRequest(
    string Method,
    string Url,
    IReadOnlyList<KeyValuePair<string, string>> Headers,
    UploadBuffer? Upload,
    long MostBytes,
    int MostRedirects,
    HttpProgress Progress
);
