using Tessaro.Engine;

namespace Vantor;

/// <summary>Starts the platform behind remote configuration and push messages.</summary>
public sealed class FirebaseService(IAnalyticsPlatform platform)
{
    public bool isInitialized { get; private set; }

    public Action? onTokenReceived { get; set; }

    public Action? onMessageReceived { get; set; }

    /// <summary>Once it has succeeded, it does nothing more and runs no callback.</summary>
    public void Initialize(Action? onInitialized, Action? onFailed = null)
    {
        if (!isInitialized)
            platform.CheckDependencies(HandleChecked);

        void HandleChecked(string? status)
        {
            if (status is not null)
            {
                Log.Error($"The analytics platform can't be used. The status of its dependencies: {status}");
                onFailed?.Invoke();
                return;
            }

            platform.TokenReceived += OnTokenReceived;
            platform.MessageReceived += OnMessageReceived;
            isInitialized = true;
            onInitialized?.Invoke();
        }
    }

    private void OnTokenReceived(string token)
    {
        Log.Info("#Push Notification# A messaging token has arrived"); // the token is a secret
        onTokenReceived?.Invoke();
    }

    private void OnMessageReceived(PushMessageEvent? received)
    {
        if (received is null)
            Log.Exception(new InvalidDataException("#Push Notification# FB Args is null"));
        else if (received.Message is not null)
            onMessageReceived?.Invoke();
    }
}

/// <param name="Message">Null when the event carries none.</param>
public sealed record PushMessageEvent(string? Message);

/// <summary>The platform behind remote configuration and push messages.</summary>
public interface IAnalyticsPlatform
{
    event Action<string>? TokenReceived;

    /// <summary>The argument is null when the platform has lost it.</summary>
    event Action<PushMessageEvent?>? MessageReceived;

    /// <param name="onChecked">Gets null when the platform can be used, else the status of what it depends on.</param>
    void CheckDependencies(Action<string?> onChecked);
}

/// <summary>The desktop needs nothing installed, and nobody pushes messages to it. A play can say otherwise.</summary>
public sealed class LocalAnalyticsPlatform : IAnalyticsPlatform
{
    public event Action<string>? TokenReceived;

    public event Action<PushMessageEvent?>? MessageReceived;

    /// <summary>What the dependency check reports; null when all is well.</summary>
    public string? MissingDependency { get; set; }

    public void CheckDependencies(Action<string?> onChecked) => onChecked(MissingDependency);

    public void SendToken(string token) => TokenReceived?.Invoke(token);

    public void Push(PushMessageEvent? message) => MessageReceived?.Invoke(message);
}
