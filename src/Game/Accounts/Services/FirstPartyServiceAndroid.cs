namespace Vantor;

/// <summary>
/// The platform's own game service. Its id of the player goes with every call to the game server, and is remembered: a
/// player who is signed out there, or offline, is still the same one.
/// </summary>
public sealed class FirstPartyServiceAndroid(IPlatformGameService platform) : IFirstPartyService
{
    private bool isActive;

    public bool IsPlayerAuthenticated => platform.IsAuthenticated;

    public bool IsActiveAndAuthenticated => IsPlayerAuthenticated && isActive;

    public string GetUserId() => IsActiveAndAuthenticated ? platform.UserId : VantorPlayerPrefs.GetFirstPartyServiceId();

    public string GetServiceName() => IsActiveAndAuthenticated ? "googlePlay" : "";

    public bool IsPlayServicesAvailable() => platform.IsAvailable;

    public void Initialize()
    {
        platform.Initialize();
        isActive = true;
    }

    public void Activate() => isActive = true;

    public void Deactivate() => isActive = false;

    public void SignIn(Action<bool>? onLogin, bool silent)
    {
        isActive = true;
        if (IsPlayServicesAvailable())
            platform.Authenticate(silent, HandleAnswer);
        else
            HandleAnswer(false);

        void HandleAnswer(bool isSignedIn)
        {
            isActive = isSignedIn;
            onLogin?.Invoke(isSignedIn);
        }
    }

    public void SignOut(Action<bool>? onLogOut)
    {
        platform.SignOut();
        isActive = false;
        onLogOut?.Invoke(true);
    }
}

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
