/*
 * Schedules reminders for what will be ready while the player is away, and cancels them on return.
 * LoadContext supplies the game's objects; until then nothing is prepared. When the player leaves,
 * ToggleLocalNotifications leads to PrepareLocalNotifications, which creates the reminders. Each
 * works out its own delay and queues itself if it is valid, and a final Schedule hands the queue
 * to the platform.
 */
using Tessaro.Core;

namespace Vantor;

public interface ILocalNotificationsManager
{
    bool Initialized { get; }

    void Load(
        ITimerService timerService,
        LocalNotificationsLookupConfig notificationsLookupConfig,
        Action<ILocalNotificationsManager>? loadSuccessCallback
    );

    void Initialize();

    /// <summary>The notification isn't queued yet.</summary>
    T CreateNotification<T>(string key)
        where T : LocalNotification, new();

    /// <summary>Queues it, in place of one with the same key.</summary>
    void Schedule(LocalNotification notification);

    void Cancel(string key);

    void CancelAll();

    /// <summary>Hands all that are queued to the platform.</summary>
    void Schedule();
}

/// <summary>Works out, whenever the player leaves, what will be ready while they are away.</summary>
public sealed class LocalNotificationsManager : LocalNotificationsManagerBase
{
    private VantorContent? content;
    private VantorCurrencyManager? currencyManager;
    private VantorRewardManager? rewardManager;
    private IDataManager? dataManager;

    /// <summary>Only remembered: the desktop decides what it shows.</summary>
    public bool canSendNotifications { get; private set; }

    public long realNowInMilliseconds => new DateTimeOffset(DeviceTime.UtcNow).ToUnixTimeMilliseconds();

    /// <summary>
    /// Needs the timer service, so it throws after Cleanup. The free crate's delay is measured by
    /// this clock and not by the device's.
    /// </summary>
    public long serverNowInMilliseconds => timerService!.GetUnixTimeStampInMilliseconds();

    public void LoadContext(
        VantorContent content,
        VantorCurrencyManager currencyManager,
        VantorRewardManager rewardManager,
        IDataManager dataManager
    ) =>
        (this.content, this.currencyManager, this.rewardManager, this.dataManager) = (
            content,
            currencyManager,
            rewardManager,
            dataManager
        );

    /// <summary>
    /// Once content is null, PrepareLocalNotifications returns before it touches the other
    /// references.
    /// </summary>
    public void Cleanup() =>
        (content, currencyManager, rewardManager, dataManager, timerService) = (null, null, null, null, null);

    public void SetLocalNotificationsAllowed(bool isAllowed) => canSendNotifications = isAllowed;

    /// <summary>Prepares the reminders when the player leaves, and withdraws them when they are back.</summary>
    public void ToggleLocalNotifications(bool enableNotifications)
    {
        if (enableNotifications)
            PrepareLocalNotifications();
        else
            CancelAll();
    }

    public void PrepareLocalNotifications()
    {
        // Clears the queue first, so that a reminder whose reason has gone since the last call
        // doesn't survive.
        CancelAll();
        if (content is null)
            return;

        // Comes before the cash goals, which need the modifiers to know when the income will drop.
        var modifiers = PrepareVideoMultiplier(content);
        CreateNotification<FreeTimerGachaLocalNotification>(LocalNotificationData.FREE_TIMER_GACHA_AVAILABLE)
            .Setup(content, rewardManager!, serverNowInMilliseconds);
        // Without a current episode there are no cash goals, but the other reminders still go out.
        if (content.currentEpisode is { } season)
        {
            foreach (var (key, missingCash) in FindCashGoals(season))
                CreateNotification<CashGoalLocalNotification>(key).Setup(missingCash, modifiers, content);
        }

        // Has to be last, as a reminder queued after it would miss the handover.
        Schedule();
    }

    /// <summary>
    /// Queues the reminder of the multiplier's end and returns the multiplier for the cash
    /// forecast, or an empty array if no time or no data is left. An amount of 2 with 60000 ms left
    /// gives one modifier of 2 for 60000 ms.
    /// </summary>
    private ActiveModifier[] PrepareVideoMultiplier(VantorContent content)
    {
        var (id, remaining) = (
            content.vantorContentData.videoAdMultiplierId,
            content.vantorContentSavedData.remainingVideoAdMultiplierDuration
        );
        if (remaining <= 0 || !dataManager!.HasData<VideoAdMultiplierData>(id))
            return [];

        CreateNotification<VideoAdMultiplierExpiredLocalNotification>(LocalNotificationData.AD_MULTIPLIER_EXPIRED).Setup(content);
        return [new ActiveModifier(dataManager.GetData<VideoAdMultiplierData>(id).modifier.GetAmount(0), remaining)];
    }

    /// <summary>
    /// Yields at most one goal of each kind. The missing cash can be zero or negative: a cost of
    /// 500 with 800 in hand gives -300, and the reminder's Setup drops it.
    /// </summary>
    private IEnumerable<(string Key, double MissingCash)> FindCashGoals(Episode season)
    {
        var cashId = season.seasonData.startCurrencyId;
        var cash = currencyManager!.GetCurrencyConnector(cashId).Amount;
        // Takes the first match in array order, even if a later business is cheaper.
        if (Array.Find(season.businesses, WaitsForOpening) is { } closed)
            yield return (LocalNotificationData.CASH_EARNED_FOR_SCHEME_ACTIVATION, closed.costToBuy - cash);
        if (Array.Find(season.businesses, WaitsForAutopilot) is { } manual)
            yield return (LocalNotificationData.CASH_EARNED_FOR_SCHEME_AUTOMATION, manual.costToAutomate - cash);
        // Counts from the goal's own progression, not from the cash in hand.
        if (Array.Find(season.goals, goal => WaitsFor(goal, cashId))?.goalSequenceSavedData is { } slot)
            yield return (LocalNotificationData.CASH_GOAL_READY_TO_CLAIM, slot.dynamicTargetProgression - slot.progression);
    }

    private static bool WaitsForOpening(IBusiness scheme) =>
        scheme.MeetsBuyUnlockRequirements() && !scheme.businessSavedData.isPurchased;

    /// <summary>
    /// Requires a purchased business, so none can match both this and WaitsForOpening.
    /// </summary>
    private static bool WaitsForAutopilot(IBusiness scheme) =>
        scheme.MeetsAutomationUnlockRequirements() && scheme.businessSavedData is { isPurchased: true, isAutomated: false };

    /// <summary>
    /// A null entry fails the pattern, as does a goal that can be claimed already or that collects
    /// something else.
    /// </summary>
    private static bool WaitsFor(IGoal? goal, string currencyId) =>
        goal is { canClaim: false, goalData: CollectCurrencyGoalData data } && data.currencyId == currencyId;
}
