using Tessaro.Engine;

namespace Vantor;

/// <summary>The game has no partner for an offer wall, so this one is never ready and raises no event.</summary>
public sealed class OfferwallAdsManager : IOfferwallManager
{
    public event Action<string, float>? onRewardReceived
    {
        add { }
        remove { }
    }

    public event Action<string>? onClose
    {
        add { }
        remove { }
    }

    public event Action<bool>? onReady
    {
        add { }
        remove { }
    }

    public bool ready => false;

    public void Load(Action<IOfferwallManager>? loadSuccessCallback) => loadSuccessCallback?.Invoke(this);

    public void Cleanup() { }

    public bool Show() => false;

    public bool ShowConsentDialogIfNeeded()
    {
        Log.Error("Consent for the offerwall's partner is handled by the video service.");
        return false;
    }

    public void CheckConnection() => throw new NotImplementedException("The offerwall has no connection.");
}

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
