namespace Vantor;

public static class LifetimeCalls
{
    /// <summary>Calls the game server. An answer that comes after the lifetime has ended is dropped.</summary>
    public static void Call(
        this Lifetime lifetime,
        IBackendManager backend,
        string path,
        Dictionary<string, string>? fields,
        OnServiceCallSuccess onReply,
        OnServiceCallError onError
    ) =>
        backend.MakeServiceCallAsync(
            path,
            fields,
            reply =>
            {
                if (!lifetime.HasEnded)
                    onReply(reply);
            },
            (error, message) =>
            {
                if (!lifetime.HasEnded)
                    onError(error, message);
            }
        );
}
