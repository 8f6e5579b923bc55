namespace Vantor;

/// <summary>The outside service that plays videos.</summary>
public interface IVideoAdService
{
    event Action? Opened;

    event Action? Closed;

    event Action<bool>? AvailabilityChanged;

    /// <summary>The placement, the reward's name and its amount.</summary>
    event Action<string, string, int>? Rewarded;

    /// <summary>A code and its description.</summary>
    event Action<int, string>? ShowFailed;

    bool IsVideoAvailable { get; }

    bool TracksNetwork { get; set; }

    bool HasConsent { get; set; }

    void Init(string appKey);

    void ShowVideo(string placement);

    /// <summary>Keeps a requested video from opening, if it hasn't opened yet.</summary>
    void CancelRequest();
}
