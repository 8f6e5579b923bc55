using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The button that buys customers: a click pays, or is told why not. An idle player is reminded of it.</summary>
public sealed partial class SchemeActiveView
{
    private const string ANIM_ATTRACT = "BuyCustomerAttract";
    private const string BreakpointHitTrigger = "BreakpointHit";

    [Authored]
    private Animator customerArrival = null!;

    [Authored]
    private Animator? attractAnimation;

    [Authored]
    private int attractAnimationCount = 5;

    [Authored]
    private float attractAnimationFirstDelay = 7;

    [Authored]
    private float attractAnimationSubsequentDelay = 20;

    private SequenceHandle? attractLoop;
    private bool isStoryPlaying;

    private void IncrementProgression()
    {
        StopBuyCustomerAttractAnimation();
        if (!CanBuyCustomers)
            return;

        business.IncrementProgression(incrementAmount, IncrementProgressionAnimated, OpenBreakpointCrate);
        services.audioController.PlaySFXSound(VantorAudioDataBase.BUY_CUSTOMER);
        customerArrival.Play("Arrive");
        schemeView?.RushMachines();
    }

    private void HandleMissingCash()
    {
        services.Refuse(attractAnimation);
        services.screenController.ShowTooltip(buyProgressButton.Object, DescribeMissingCash, PositionAlignment.VERTICAL);
    }

    /// <summary>Also tells whether the customers on offer are worth the wait, unless that is short.</summary>
    private string DescribeMissingCash()
    {
        if (IsFull)
            return NextBonus.Full;

        var missing = MissingCash.Of(business.businessBalanceData.progressionCurrencyId, Price, services);
        return missing.Amount <= 0 || missing.IsEarnedSoon
            ? missing.Describe()
            : $"{missing.Describe()}<br>{customerValue.Describe(Offered)}";
    }

    /// <summary>The crate takes over the window. Afterwards the breakpoint is celebrated like any other.</summary>
    private void OpenBreakpointCrate(string crateId, RewardResult[] rewards)
    {
        if (!IsAlive)
            return;

        var screens = services.screenController;
        services.presentationManager.InitGachaPresentation(
            screens,
            crateId,
            rewards,
            RewardResult.none,
            hasSummaryView: true,
            GachaOpenSource.Breakpoint,
            () =>
            {
                if (screens.currentScreen == ScreenId.Scheme)
                    IncrementProgressionAnimated(rewards);
            }
        );
    }

    /// <summary>Called when a breakpoint has paid. If it waited for a crate, the season may be over by now.</summary>
    private void IncrementProgressionAnimated(RewardResult[] rewards)
    {
        if (!IsAlive)
            return;

        services.rewardAnimationManager.AnimateRewardsCollect(rewards, bonusButton.Transform, delayBetweenSequences: false);
        var bar = progressProgressBar.Object.Get<Animator>();
        bar?.ResetTrigger(BreakpointHitTrigger);
        bar?.SetTrigger(BreakpointHitTrigger);

        var presentations = services.presentationManager;
        presentations.QueuePresentation(new FloatingRewardPresentation(services.rewardAnimationManager, null));
        presentations.InitSchemeBreakpointPresentation(business);
        presentations.InitCardUnlockPresentation(rewards, rewardResultCached: false, null, null);
    }

    /// <summary>Animates the buy button when the player is idle and could afford customers.</summary>
    private void StartBuyCustomerAttractAnimationLoop()
    {
        StopBuyCustomerAttractAnimation();
        if (IsRunning && !isStoryPlaying && attractAnimation is { } animation && CanBuyCustomers)
            attractLoop = Run(Attract(animation));
    }

    private IEnumerator Attract(Animator animation)
    {
        yield return new Seconds(attractAnimationFirstDelay);
        while (true)
        {
            animation.Stop();
            for (var i = 0; i < attractAnimationCount && !Stage.IsCalm; i++)
                animation.Queue(ANIM_ATTRACT);
            yield return new Seconds(attractAnimationSubsequentDelay);
        }
    }

    private void StopBuyCustomerAttractAnimation()
    {
        attractLoop?.Stop();
        attractLoop = null;
        if (attractAnimation is not { } animation)
            return;

        animation.Rewind();
        animation.Stop();
    }
}
