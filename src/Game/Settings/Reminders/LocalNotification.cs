using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A reminder. Each kind works out its <see cref="Time"/>, and then calls <see cref="ValidateAndSchedule"/>.</summary>
public abstract class LocalNotification
{
    private ILocalNotificationsManager? manager;

    /// <summary>The delay from now, in milliseconds.</summary>
    public long Time { get; protected set; }

    public string Title { get; private set; } = "";

    public string Text { get; private set; } = "";

    public int ID { get; init; }

    public string Key { get; init; } = "";

    /// <summary>It won't be shown.</summary>
    public bool Error { get; private set; }

    /// <summary>Null if the lookup has no texts for the key.</summary>
    public LocalNotificationData? Data { get; init; }

    public void Connect(ILocalNotificationsManager manager) => this.manager = manager;

    protected void ValidateAndSchedule()
    {
        Error |= manager is not { Initialized: true } || Data is null || Time <= 0;
        if (Time <= 0)
            Log.Info("LOCAL NOTIFICATION PAST:: " + Title); // nothing unusual: the free crate may be ready already
        if (Error)
            return;

        (Title, Text) = (Data!.Title, Data.Text);
        manager!.Schedule(this);
    }
}

/// <summary>What one kind of reminder says.</summary>
[Authored]
public sealed class LocalNotificationData : DataAsset
{
    public const string FREE_TIMER_GACHA_AVAILABLE = "Free Timer Gacha Available";
    public const string AD_MULTIPLIER_EXPIRED = "Ad Multiplier Expired";
    public const string CASH_EARNED_FOR_SCHEME_ACTIVATION = "Cash Earned for Scheme Activation";
    public const string CASH_EARNED_FOR_SCHEME_AUTOMATION = "Cash Earned for Scheme Automation";
    public const string CASH_GOAL_READY_TO_CLAIM = "Cash Goal Ready To Claim";

    // The game schedules none of these.
    public const string AD_BOOSTS_EXPIRING = "Ad Boosts Expiring";
    public const string BUNDLE_IS_ENDING_SOON = "Bundle Is Ending Soon";
    public const string EVENT_ENDING = "Event Ending";
    public const string EVENT_PROMOTION = "Event Promotion";
    public const string EVENT_STARTING = "Event Starting";

    public string key = null!;

    [Authored("titleId")]
    public LocalizableString Title { get; private set; } = null!;

    [Authored("textId")]
    public LocalizableString Text { get; private set; } = null!;
}
