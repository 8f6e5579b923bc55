using Tessaro.Core;

namespace Tessaro.Services.Trackwell;

/// <param name="text">The reply's body.</param>
/// <param name="data">What was sent.</param>
/// <param name="error">Null where there was none.</param>
public delegate void TrackwellResponseHandler(
    string text,
    WebRequestStatus responseCategory,
    Dictionary<string, object> data,
    string? error
);
