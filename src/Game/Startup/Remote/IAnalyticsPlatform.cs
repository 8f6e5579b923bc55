namespace Vantor;

/// <summary>The platform behind remote configuration and push messages.</summary>
public interface IAnalyticsPlatform
{
    event Action<string>? TokenReceived;

    /// <summary>The argument is null when the platform has lost it.</summary>
    event Action<PushMessageEvent?>? MessageReceived;

    /// <param name="onChecked">Gets null when the platform can be used, else the status of what it depends on.</param>
    void CheckDependencies(Action<string?> onChecked);
}
