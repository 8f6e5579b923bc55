namespace Vantor;

/// <summary>The game service that the player's platform brings along.</summary>
public interface IPlatformGameService
{
    bool IsAvailable { get; }

    bool IsAuthenticated { get; }

    string UserId { get; }

    void Initialize();

    /// <param name="silent">only if it needs no dialog</param>
    void Authenticate(bool silent, Action<bool> onAnswer);

    void SignOut();
}
