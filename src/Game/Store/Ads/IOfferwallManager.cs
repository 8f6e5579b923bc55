namespace Vantor;

/// <summary>Pays for tasks from a partner's list of offers.</summary>
public interface IOfferwallManager
{
    event Action<string, float>? onRewardReceived;

    event Action<string>? onClose;

    event Action<bool>? onReady;

    bool ready { get; }

    void Load(Action<IOfferwallManager>? loadSuccessCallback);

    void Cleanup();

    bool Show();

    bool ShowConsentDialogIfNeeded();
}
