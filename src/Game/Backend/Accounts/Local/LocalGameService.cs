namespace Vantor;

/// <summary>Desktops bring no game service along, unless told otherwise.</summary>
public sealed class LocalGameService : IPlatformGameService
{
    public StandInAnswer Answer { get; set; }

    public bool IsAvailable { get; set; }

    public bool IsAuthenticated { get; private set; }

    public string UserId { get; set; } = "";

    public void Initialize() { }

    public void Authenticate(bool silent, Action<bool> onAnswer) => Answer.Give(() => SignIn(onAnswer), () => onAnswer(false));

    public void SignOut() => IsAuthenticated = false;

    private void SignIn(Action<bool> onAnswer)
    {
        IsAuthenticated = true;
        onAnswer(true);
    }
}
