using Tessaro.Engine;

namespace Vantor;

/// <summary>The bubble that offers currency for a video.</summary>
public sealed class VideoAdForCurrencyNotificationView : HomeNotificationViewBase
{
    private const float PlateWidth = 100;

    [Authored]
    private SceneObject playIcon = null!;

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
        // The time needs the whole plate.
        playIcon.IsActiveSelf = false;
        label.Transform.Offset = label.Transform.Offset with { X = 0 };
        label.Transform.Size = label.Transform.Size with { X = PlateWidth };
        countdown?.End();
        countdown = lifetime.Nested();
        countdown.CountDown(label, () => (long)availableTime - timerService.GetUnixTimeStampInMilliseconds());
    }
}
