namespace Vantor;

/// <summary>Why a call to the game server failed.</summary>
[Flags]
public enum BackendResponseError
{
    None = 0,
    Unknown = 1 << 0,
    RuntimeException = 1 << 1,
    InvalidUser = 1 << 2,
    InvalidAuth = 1 << 3,
    PathNotFound = 1 << 4,
    MissingParameters = 1 << 5,
    ServerError = 1 << 6,
    OutOfSync = 1 << 7,
    ServerMaintenance = 1 << 8,
    MalformedData = 1 << 9,
    RequiredUpdate = 1 << 10,
    AssetsOutOfDate = 1 << 11,
    InvalidSessionKey = 1 << 12,
    InvalidActions = 1 << 13,
    CouchbaseException = 1 << 14,
    UpdatedByUlvo = 1 << 15,
    DocumentNotFound = 1 << 16,
    DataOutOfDate = 1 << 17,
    InvalidClientVersion = 1 << 18,
    ConnectionLoss = 1 << 19,
    InvalidEvent = 1 << 20,
    ClientError = 1 << 26,
    NetworkTimeout = 1 << 27,
    NetworkError = 1 << 28,
}
