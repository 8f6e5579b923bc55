namespace Vantor;

/// <summary>A service outside the game at which the player can sign in. Active means that the game uses it.</summary>
public interface IFirstPartyService
{
    bool IsPlayerAuthenticated { get; }

    bool IsActiveAndAuthenticated { get; }

    /// <summary>Empty for a player that the service doesn't know.</summary>
    string GetUserId();

    void Initialize();

    void Deactivate();

    void Activate();

    /// <param name="silent">only if it needs no dialog</param>
    void SignIn(Action<bool>? onLogin, bool silent);

    void SignOut(Action<bool>? onLogOut);

    string GetServiceName();
}
