using Tessaro.Core;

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
        Debug.LogError("Consent for the offerwall's partner is handled by the video service.");
        return false;
    }

    public void CheckConnection() => throw new NotImplementedException("The offerwall has no connection.");
}
