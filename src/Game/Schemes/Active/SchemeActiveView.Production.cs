using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The till: what a cycle pays, how far it is, and the button that empties it.</summary>
public sealed partial class SchemeActiveView
{
    /// <summary>Shorter cycles are shown as income per second.</summary>
    private const double ShortestShownCycle = 1;

    [Authored]
    private LayerableComponentSet _layerableCashProgress = new();

    [Authored]
    private LayerableComponentSet _layerableCashCollectButton = new();

    [Authored]
    private Label payoutAmount = null!;

    [Authored]
    private Label payoutCountdown = null!;

    [Authored]
    private Label payoutRate = null!;

    [Authored]
    private ProgressBar payoutProgressBar = null!;

    [Authored]
    private SceneObject nonAutoCashIcon = null!;

    [Authored]
    private SceneObject autoCollectIcon = null!;

    [Authored]
    private SceneObject collectPayoutButtonContainer = null!;

    [Authored]
    private TzoButton collectPayoutButton = null!;

    [Authored]
    private Animator? cashReadyReminderAnimator;

    private double cachedProductionDuration;
    private long shownSeconds = -1;

    public ILayerable layerableCashProgress => WithPayout(_layerableCashProgress);

    public ILayerable layerableCashCollectButton => WithPayout(_layerableCashCollectButton);

    private bool IsAutomated => business.businessStateType == BusinessStateType.AutoCollect;

    private bool IsTooFastToWatch => cachedProductionDuration < ShortestShownCycle;

    private TimeSpan TimeLeft =>
        business.businessSavedData.startProducingTime.AddSeconds(cachedProductionDuration) - services.timerService.now;

    public void FtueActivateCashCollectAnimator()
    {
        if (cashReadyReminderAnimator is { } reminder)
            reminder.Enabled = true;
    }

    /// <summary>
    /// The bar and the button share their labels and icons, so a tutorial that lifts one of them must lift these as well.
    /// </summary>
    private LayerableComponentSet WithPayout(LayerableComponentSet set)
    {
        SceneObject[] written =
        [
            nonAutoCashIcon,
            autoCollectIcon,
            payoutAmount.Object,
            payoutRate.Object,
            payoutCountdown.Object,
        ];
        set.AddRange(
            written.SelectMany(part => part.GetBelow<Graphic>(includeInactive: true)).Except(set.GetRenderers()).ToList()
        );
        return set;
    }

    private void UpdateBusinessState()
    {
        var waits = business.businessStateType == BusinessStateType.WaitToCollect;
        collectPayoutButtonContainer.IsActiveSelf = waits;
        nonAutoCashIcon.IsActiveSelf = !IsAutomated;
        autoCollectIcon.IsActiveSelf = IsAutomated;
        if (waits)
            services.audioController.PlaySFXSound(VantorAudioDataBase.CASH_READY);
        if (IsAutomated)
        {
            schemeView?.PlayActiveCharactersAnimation(looping: true, interrupt: true);
            CleanupAutomateSpeechBubble();
        }

        UpdatePayout();
    }

    private void UpdatePayout()
    {
        cachedProductionDuration = services.economy.GetSpeed(business, true);
        var isPerSecond = IsAutomated && IsTooFastToWatch;
        payoutAmount.Text = NumberFormatter.FormatDouble(
            isPerSecond ? business.payoutCurrencyPerSecond : services.economy.GetPayout(business, true)
        );
        payoutRate.Enabled = isPerSecond;
        if (!isPerSecond)
            return;

        payoutRate.Text = viewData.localPerSecond;
        payoutRate.Transform.PlaceBeside(payoutAmount, payoutRate.PreferredWidth / 2);
    }

    private void UpdateProductionBar()
    {
        if (services.economy.GetSpeed(business, true) != cachedProductionDuration)
            UpdatePayout(); // a power can run out without raising an event
        if (TimeLeft <= TimeSpan.Zero)
            business.EndCycleInTime();

        payoutProgressBar.SetProgress(IsTooFastToWatch ? 1 : 1 - (float)(TimeLeft.TotalSeconds / cachedProductionDuration));
        ShowCountdown(TimeLeft, isShown: IsAutomated ? !IsTooFastToWatch : TimeLeft > TimeSpan.Zero);
    }

    private void ShowCountdown(TimeSpan timeLeft, bool isShown)
    {
        payoutCountdown.Enabled = isShown;
        var seconds = (long)Math.Max(0, timeLeft.TotalSeconds);
        if (!isShown || seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        payoutCountdown.Text = TimeFormatter.TimeFormat(timeLeft, toMinExpression: false);
    }

    private void HandleCollectPayoutPress()
    {
        if (!business.CanCollect())
            return;

        business.Collect(CollectAnimated, 1);
        schemeView?.PlayActiveCharactersAnimation(looping: false, interrupt: false);
    }

    private void CollectAnimated(RewardResult[] rewards) =>
        services.rewardAnimationManager.AnimateRewardsCollect(
            rewards,
            collectPayoutButton.Transform,
            delayBetweenSequences: false
        );
}
