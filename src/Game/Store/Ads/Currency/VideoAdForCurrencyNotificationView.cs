using Tessaro.Engine;

namespace Vantor;

/// <summary>The bubble that offers currency for a video.</summary>
public sealed class VideoAdForCurrencyNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Sprite icon = null!;

    [Authored]
    private Label label = null!;

    private Lifetime? countdown;

    public void Init(VideoAdGift gift)
    {
        Init();
        icon.Picture = gift.Icon;
    }

    /// <summary>Counts down to the next offer, in Unix milliseconds.</summary>
    public void ShowDebugMode(double availableTime, ITimerService timerService)
    {
        countdown?.End();
        countdown = lifetime.Nested();
        countdown.CountDown(label, () => (long)availableTime - timerService.GetUnixTimeStampInMilliseconds());
    }
}
