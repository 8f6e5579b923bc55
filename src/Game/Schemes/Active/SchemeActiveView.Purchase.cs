using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The button that buys customers: a click pays, or is told why not. An idle player is reminded of it.</summary>
public sealed partial class SchemeActiveView
{
    private const string ANIM_ATTRACT = "BuyCustomerAttract";
    private const string BreakpointHitTrigger = "BreakpointHit";

    private static readonly LocalizableString ClickAgain = new("Scheme.customer.again");
    private static readonly LocalizableString ClickAgainLater = new("Scheme.customer.againLater");
    private static readonly LocalizableString SlowDeal = new("Scheme.customer.slow");
    private static readonly LocalizableString BetterDeal = new("Scheme.customer.better");
    private static readonly LocalizableString BetterUse = new("Scheme.customer.betterUse");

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

    private PurchaseRush rush = null!;
    private Savings savings = null!;
    private SequenceHandle? attractLoop;
    private bool isStoryPlaying;

    /// <summary>With MAX, unless the fire would take the money.</summary>
    private bool IsMoneyAtRisk => navBar.maxMode && !season.CanAscend();

    private bool WastesMoney =>
        IsMoneyAtRisk && rush.Wastes(() => !IsAskedFor && customerValue.FindBetterUse(incrementAmount) is not null);

    private bool IsOneClickTooMany =>
        IsMoneyAtRisk
        && !bonusStar.Enabled
        && rush.GoesTooFar(
            Price,
            isBargain: () => customerValue.IsBargain(incrementAmount),
            isAskedFor: () => IsAskedFor,
            isMistake: () => customerValue.FindBetter(incrementAmount) is not null,
            takesSavings: () => savings.DescribeLoss(Price) is not null
        );

    private bool IsAskedFor =>
        season.goals.Any(goal => goal is IPurchaseGoal { canClaim: false } asking && asking.AsksForCustomerOf(business));

    /// <summary>Nobody wants to hear that of what a goal asks for, be it customers anywhere or bonuses.</summary>
    private bool IsSlowDeal =>
        !IsAskedFor && !season.goals.Any(goal => goal is (GetTotalCustomersGoal or HitBreakpointsGoal) and { canClaim: false });

    private void IncrementProgression()
    {
        StopBuyCustomerAttractAnimation();
        if (!CanBuyCustomers)
            return;

        var isWaste = WastesMoney;
        if (isWaste || IsOneClickTooMany)
        {
            rush.NoteWarning(isWaste);
            services.Refuse(attractAnimation);
            Warn(isWaste ? ClickAgainLater : ClickAgain);
            return;
        }

        rush.NotePurchase(Price, hasEarnedBonus: navBar.maxMode && bonusStar.Enabled);
        business.IncrementProgression(incrementAmount, IncrementProgressionAnimated, OpenBreakpointCrate);
        services.audioController.PlaySFXSound(VantorAudioDataBase.BUY_CUSTOMER);
        customerArrival.Play("Arrive");
        schemeView?.RushMachines();
    }

    /// <summary>A player who has just bought until the money was gone needs no explanation.</summary>
    private void HandleMissingCash()
    {
        services.Refuse(attractAnimation);
        if (rush.IsOn)
            return;

        ShowHint(DescribeMissingCash);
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

    private void Warn(string wayOn)
    {
        if (savings.DescribeLoss(Price) is { } loss)
            ShowHint(() => $"{loss} {wayOn}");
        else if (!IsAskedFor && customerValue.FindBetterUse(incrementAmount) is { } betterUse)
            Advise(BetterUse, betterUse);
        else if (!IsAskedFor && customerValue.FindBetter(incrementAmount) is { } better)
            Advise(BetterDeal, better);
        else
            ShowHint(() => $"{customerValue.DescribeOffer(Offered)}<br>{(IsSlowDeal ? $"{SlowDeal} " : "")}{wayOn}");

        void Advise(LocalizableString advice, IBusiness other)
        {
            var name = services.viewDataManager.OfScheme(other.businessData.id).localizedName;
            ShowHint(() => $"{advice.FormatLocalized(name)} {wayOn}");
        }
    }

    /// <summary>It follows the button, whose offer grows with the cash.</summary>
    private void ShowHint(Func<string> describe) =>
        services.screenController.ShowTooltip(buyProgressButton.Object, describe, PositionAlignment.VERTICAL);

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
