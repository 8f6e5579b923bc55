using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The button that buys customers: a click pays, or is told why not. An idle player is reminded of it.</summary>
public sealed partial class SchemeActiveView
{
    private const string ANIM_ATTRACT = "BuyCustomerAttract";
    private const string BreakpointHitTrigger = "BreakpointHit";

    /// <summary>In seconds. A row of quick clicks never answers the question.</summary>
    private const double ShortestLook = 1;

    /// <summary>In seconds. Later, the button asks anew.</summary>
    private const double LongestLook = 10;

    private static readonly LocalizableString Again = new("Scheme.customer.again");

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

    /// <summary>When a click last asked what cream customers bring.</summary>
    private double question = double.NegativeInfinity;

    private SequenceHandle? attractLoop;
    private bool isStoryPlaying;

    private double SinceQuestion => Clock.UnscaledNow - question;

    /// <summary>Green customers are bought by each click, cream ones by a calm click after the question.</summary>
    private void HandleBuyPress()
    {
        StopBuyCustomerAttractAnimation();
        if (!CanBuyCustomers)
            return;

        var isLesson = !Stage.Get<Input>().PointerWentUp; // which clicks by itself
        if (IsGood || isLesson || SinceQuestion is >= ShortestLook and <= LongestLook)
        {
            BuyCustomers();
            return;
        }

        question = Clock.UnscaledNow;
        Refuse();
    }

    private void BuyCustomers()
    {
        business.IncrementProgression(Offered, IncrementProgressionAnimated, OpenBreakpointCrate);
        ShowNewOffer();
        services.screenController.HideTooltips(); // they would cover a bonus
        services.audioController.PlaySFXSound(VantorAudioDataBase.BUY_CUSTOMER);
        customerArrival.Play("Arrive");
        schemeView?.RushMachines();
    }

    /// <summary>The player hasn't been asked about it yet.</summary>
    private void ShowNewOffer()
    {
        question = double.NegativeInfinity;
        Refresh();
    }

    /// <summary>Tells why the click hasn't bought anything.</summary>
    private void Refuse()
    {
        attractAnimation?.Play("Refuse");
        services.Refuse(buyProgressButton.Object, DescribeOffer);
    }

    private string DescribeOffer()
    {
        if (IsFull)
            return NextBonus.Full;
        if (!CanBuyCustomers)
            return MissingCash.Of(business.businessBalanceData.progressionCurrencyId, Price, services).Describe();

        var bonus = Offered == nextBonus.MissingCustomers ? $"<br>{nextBonus.Describe()}" : "";
        var question = !IsGood && SinceQuestion <= LongestLook ? $"<br>{Again}" : "";
        return customerValue.DescribePayback(Offered) + bonus + question;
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
