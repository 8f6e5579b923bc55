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
