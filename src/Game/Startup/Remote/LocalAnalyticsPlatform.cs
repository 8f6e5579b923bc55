namespace Vantor;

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
