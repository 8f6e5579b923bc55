using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The button that starts a video. While no video is ready it shows a spinner, but for three seconds at most: a video that
/// fails pays all the same, so the player must be able to ask for one.
/// </summary>
public sealed class WatchAdButtonSection : GenericDialogButtonSingleLoading
{
    public const float BUTTON_TIMEOUT = 3;

    [Authored]
    private SceneObject clapperboard = null!;

    private string label = "";
    private Lifetime? waiting;

    private Patience Shared => Stage.Get<Patience>();

    /// <summary>A video has paid, so the next one is worth a wait again.</summary>
    public static void ForgetTimeOut() => Stage.Current.Get<Patience>().HasTimedOut = false;

    public void Init(string label, ScreenServices services, Action onWatch, float paddingX = 0)
    {
        var videos = services.videoAdsManager;
        this.label = label;
        Init(services.viewDataManager.Get<WatchAdButtonSectionData>(), label, GenericButtonColor.Green, paddingX: paddingX);
        SetButtonName("watchButton");
        onPress += onWatch;
        ShowReady(videos.IsReady(VideoAdRewardType.Multiplier) || Shared.HasTimedOut);
        lifetime.Follow(videos, nameof(videos.onAdReady), HandleVideoAdBecameReady);
    }

    private void HandleVideoAdBecameReady(VideoAdRewardType rewardType, bool ready)
    {
        if (rewardType != VideoAdRewardType.Multiplier)
            return;

        Shared.HasTimedOut = false;
        ShowReady(ready);
    }

    private void ShowReady(bool isReady)
    {
        waiting?.End();
        button.SetEnabled(isReady);
        clapperboard.IsActiveSelf = isReady;
        if (isReady)
        {
            UseButtonLabel(label);
            Shared.WaitsSince = null;
            return;
        }

        UseLoadingSprite();
        Shared.WaitsSince ??= Clock.Now;
        waiting = lifetime.Nested();
        waiting.After(BUTTON_TIMEOUT - (float)(Clock.Now - Shared.WaitsSince.Value), StopWaiting);
    }

    private void StopWaiting()
    {
        Shared.HasTimedOut = true;
        ShowReady(true);
    }

    /// <summary>
    /// A player who has waited in vain doesn't wait again until a video has paid or the service reports something new.
    /// Closing the dialog and opening it again doesn't start the wait anew.
    /// </summary>
    private sealed class Patience
    {
        public bool HasTimedOut { get; set; }

        public double? WaitsSince { get; set; }
    }
}

[Authored]
public sealed class WatchAdButtonSectionData : GenericDialogButtonBaseData;
