namespace Vantor;

/// <summary>The errors as the game server writes them: "OUT_OF_SYNC".</summary>
public static class BackendErrorTexts
{
    /// <summary>The message with which the server refuses a call that it has no room to keep.</summary>
    public const string DiskFull = "The disk is full";

    private static readonly Dictionary<string, BackendResponseError> Errors = Enum.GetValues<BackendResponseError>()
        .Except([BackendResponseError.None, BackendResponseError.Unknown, BackendResponseError.ConnectionLoss])
        .ToDictionary(TextOf);

    /// <summary>The server has no code of its own for it, but the player can mend this one and needs to know how.</summary>
    public static bool IsDiskFull(BackendResponseError error, string message) =>
        error is BackendResponseError.CouchbaseException && message == DiskFull;

    public static string TextOf(BackendResponseError error) =>
        string.Concat(
            error
                .ToString()
                .Select((letter, place) => place > 0 && char.IsUpper(letter) ? $"_{letter}" : $"{char.ToUpperInvariant(letter)}")
        );

    public static BackendResponseError Read(string? text) => Errors.GetValueOrDefault(text ?? "", BackendResponseError.Unknown);
}
