namespace Vantor.Play;

/// <summary>An outside video service that reports what a play tells it to.</summary>
internal sealed class FakeVideoService : IVideoAdService
{
    public event Action? Opened;

    public event Action? Closed
    {
        add { }
        remove { }
    }

    public event Action<bool>? AvailabilityChanged
    {
        add { }
        remove { }
    }

    public event Action<string, string, int>? Rewarded;

    public event Action<int, string>? ShowFailed;

    public bool IsVideoAvailable => false;

    public bool TracksNetwork { get; set; }

    public bool HasConsent { get; set; }

    public void Init(string appKey) { }

    public void ShowVideo(string placement) { }

    public void CancelRequest() { }

    public void Open() => Opened?.Invoke();

    public void Reward(string placement) => Rewarded?.Invoke(placement, "Reward", 1);

    public void Fail() => ShowFailed?.Invoke(7, "No picture");
}
