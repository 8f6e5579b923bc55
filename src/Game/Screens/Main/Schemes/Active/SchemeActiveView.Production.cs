/*
 * Shows what a business pays, how far its cycle is and whether it waits to be collected.
 * UpdateBusinessState sets icons and button for the state and then calls UpdatePayout;
 * UpdateProductionBar moves the bar and the countdown. Both rely on cachedProductionDuration,
 * which UpdatePayout sets and UpdateProductionBar renews when the speed has changed. A press on
 * the button collects from the business, which hands the rewards to CollectAnimated.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The till: what a cycle pays, how far it is, and the button that empties it.</summary>
public sealed partial class SchemeActiveView
{
    /// <summary>Shorter cycles are shown as income per second.</summary>
    private const double ShortestShownCycle = 1;

    [Authored] private LayerableComponentSet _layerableCashProgress = new();
    [Authored] private LayerableComponentSet _layerableCashCollectButton = new();
    [Authored] private Label _payoutAmount = null!;
    [Authored] private Label _payoutCountdown = null!;
    [Authored] private Label _payoutRate = null!;
    [Authored] private ProgressBar _payoutProgressBar = null!;
    [Authored] private SceneObject _nonAutoCashIcon = null!;
    [Authored] private SceneObject _autoCollectIcon = null!;
    [Authored] private SceneObject _collectPayoutButtonContainer = null!;
    [Authored] private TzoButton _collectPayoutButton = null!;
    [Authored] private Animator? _cashReadyReminderAnimator;

    /// <summary>
    /// Seconds per cycle as UpdatePayout last read them. It decides between the two ways to show
    /// income and divides the time left.
    /// </summary>
    private double cachedProductionDuration;
    /// <summary>
    /// Starts at -1, which no clamped countdown can equal, so the first one shown sets the text.
    /// </summary>
    private long shownSeconds = -1;

    public ILayerable layerableCashProgress => _layerableCashProgress;

    public ILayerable layerableCashCollectButton => _layerableCashCollectButton;

    private bool IsAutomated => business.businessStateType == BusinessStateType.AutoCollect;

    /// <summary>
    /// A cycle of exactly 1 second can still be watched; one of 0.5 can't.
    /// </summary>
    private bool IsTooFastToWatch => cachedProductionDuration < ShortestShownCycle;

    public void FtueActivateCashCollectAnimator()
    {
        if (_cashReadyReminderAnimator is { } reminder) reminder.Enabled = true;
    }

    /// <summary>
    /// Each call in the waiting state plays the sound again, so this belongs to state changes and
    /// not to a regular update.
    /// </summary>
    private void UpdateBusinessState()
    {
        var waits = business.businessStateType == BusinessStateType.WaitToCollect;
        _collectPayoutButtonContainer.IsActiveSelf = waits;
        _nonAutoCashIcon.IsActiveSelf = !IsAutomated;
        _autoCollectIcon.IsActiveSelf = IsAutomated;
        if (waits) services.audioController.PlaySFXSound(VantorAudioDataBase.CASH_READY);
        if (IsAutomated) schemeView?.PlayActiveCharactersAnimation(looping: true, interrupt: true);
        UpdatePayout();
    }

    private void UpdatePayout()
    {
        // Set before isPerSecond is worked out, because IsTooFastToWatch reads it.
        cachedProductionDuration = services.economy.GetSpeed(business, true);
        var isPerSecond = IsAutomated && IsTooFastToWatch;
        // Only automated short cycles are shown per second. A cycle of 0.5 seconds that is
        // collected by hand still shows its payout per cycle.
        _payoutAmount.Text = NumberFormatter.FormatDouble(isPerSecond ? business.payoutCurrencyPerSecond : services.economy.GetPayout(business, true));
        _payoutRate.Enabled = isPerSecond;
        if (!isPerSecond) return;

        _payoutRate.Text = viewData.localPerSecond;
        // Comes after both texts are set, since the preferred width depends on them.
        PlaceBeside(_payoutAmount, _payoutRate.Transform, _payoutRate.PreferredWidth / 2);
    }

    private void UpdateProductionBar()
    {
        if (services.economy.GetSpeed(business, true) != cachedProductionDuration) UpdatePayout(); // a power may end without a word

        var timeLeft = business.businessSavedData.startProducingTime.AddSeconds(cachedProductionDuration) - services.timerService.now;
        // With a cycle of 10 seconds and 4 left, the bar stands at 1 - 0.4 = 0.6. Short cycles get
        // a full bar, which also keeps a duration of 0 out of the division.
        _payoutProgressBar.SetProgress(IsTooFastToWatch ? 1 : 1 - (float)(timeLeft.TotalSeconds / cachedProductionDuration));
        // An automated cycle keeps its countdown even at zero, while one collected by hand loses
        // it once the time is up.
        ShowCountdown(timeLeft, isShown: IsAutomated ? !IsTooFastToWatch : timeLeft > TimeSpan.Zero);
    }

    private void ShowCountdown(TimeSpan timeLeft, bool isShown)
    {
        _payoutCountdown.Enabled = isShown;
        // Cut to whole seconds, so 3.9 and 3.1 both give 3 and the text is formatted once for
        // them. Time overrun counts as 0.
        var seconds = (long)Math.Max(0, timeLeft.TotalSeconds);
        if (!isShown || seconds == shownSeconds) return;

        shownSeconds = seconds;
        _payoutCountdown.Text = TimeFormatter.TimeFormat(timeLeft, toMinExpression: true);
    }

    private void HandleCollectPayoutPress()
    {
        if (!business.CanCollect()) return;

        business.Collect(CollectAnimated, 1);
        schemeView?.PlayActiveCharactersAnimation(looping: false, interrupt: false);
    }

    /// <summary>
    /// The rewards leave from the button together, without a pause between them.
    /// </summary>
    private void CollectAnimated(RewardResult[] rewards) =>
        services.rewardAnimationManager.AnimateRewardsCollect(rewards, _collectPayoutButton.Transform, delayBetweenSequences: false);
}
