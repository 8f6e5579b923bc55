using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Stands in for a video service with the gang's own commercials. They play on a cover, so the game stands still.</summary>
public sealed class LocalVideoService : IVideoAdService
{
    private static readonly string[] Commercials = ["UmbrellaCommercial", "TimeMachineCommercial", "SpaCommercial"];

    private readonly Stage stage = Stage.Current;
    private Task? request;

    /// <summary>They take turns, also across a visit to the fair.</summary>
    private int shownCount = Stage.Current.Get<Random>().Next(Commercials.Length);

    public event Action? Opened;

    public event Action? Closed;

    public event Action<bool>? AvailabilityChanged;

    public event Action<string, string, int>? Rewarded;

    public event Action<int, string>? ShowFailed;

    public StandInAnswer Answer { get; set; }

    /// <summary>For plays: it reports that a video has opened, and then nothing more.</summary>
    public bool HangsWhenOpened { get; set; }

    /// <summary>Seconds until a request is answered.</summary>
    public float Delay { get; set; }

    public bool IsVideoAvailable
    {
        get;
        set
        {
            field = value;
            AvailabilityChanged?.Invoke(value);
        }
    } = true;

    /// <summary>The player's switch for sounds holds for the commercials, too.</summary>
    public Func<bool> IsSoundOn { get; set; } = () => true;

    /// <summary>After an absence the title hides the game until the server has told the time.</summary>
    public Func<bool> IsGameHidden { get; set; } = () => false;

    public bool TracksNetwork { get; set; }

    public bool HasConsent { get; set; }

    /// <summary>Our own commercials need no key.</summary>
    public void Init(string appKey) { }

    public void ShowVideo(string placement)
    {
        CancelRequest();
        request = new Task(AnswerRequest(placement));
    }

    public void CancelRequest() => request?.Stop();

    private IEnumerator AnswerRequest(string placement)
    {
        yield return new Seconds(Delay);
        if (HangsWhenOpened)
            Opened?.Invoke();
        else if (Answer == StandInAnswer.Success && IsVideoAvailable)
            Play(placement);
        else if (Answer != StandInAnswer.Silence)
            ShowFailed?.Invoke(1, "There is no commercial to show.");
    }

    private void Play(string placement)
    {
        var template = stage.Get<AssetLibrary>().Require<ObjectTemplate>(Commercials[shownCount++ % Commercials.Length]);
        var cover = stage.OpenCover();
        var commercial = template.Make<CommercialView>(cover.Get<Screen>().Canvas);
        if (IsSoundOn())
            commercial.PlaySoundtrack();
        var app = stage.Get<AppState>();
        app.Quitting += PayIfOver; // who closes the window at the last picture or right after it has watched it, too
        commercial.onClose += () =>
        {
            cover.Post(cover.Dispose);
            if (IsSoundOn())
                stage.Get<SoundPlayer>().PlayOneShot(commercial.closeSound);
            stage.Post(End);
        };
        Opened?.Invoke();

        void PayIfOver()
        {
            if (commercial.IsOver)
                Rewarded?.Invoke(placement, "Commercial", 1);
        }

        void End()
        {
            if (app.HasQuit)
                return; // paid already
            if (IsGameHidden())
            {
                stage.Post(End); // the game's clock may still show last night, and an x2 would begin then
                return;
            }

            app.Quitting -= PayIfOver;
            PayIfOver();
            Closed?.Invoke();
            AvailabilityChanged?.Invoke(IsVideoAvailable);
        }
    }
}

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
