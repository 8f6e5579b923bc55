/*
 * Holds the title and text of one kind of reminder, with the key by which it is found. The first
 * five constants are the keys that the manager asks for. They must equal the authored key exactly:
 * a reminder without data fails its validation and isn't scheduled.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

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
    public LocalizableString titleId = null!;
    public LocalizableString textId = null!;

    /// <summary>
    /// Converted from the localizable text at each access, not stored.
    /// </summary>
    public string Title => titleId;

    public string Text => textId;
}
