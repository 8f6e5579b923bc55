using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The button that buys customers: a click pays, or is told why not. An idle player is reminded of it.</summary>
public sealed partial class SchemeActiveView
{
    private const string ANIM_ATTRACT = "BuyCustomerAttract";
    private const string BreakpointHitTrigger = "BreakpointHit";

    /// <summary>In seconds. By then the bubble has gone, and the player has to read about the customers anew.</summary>
    private const double LongestMemory = 11;

    private static readonly LocalizableString Haste = new("Scheme.customer.haste");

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

    private PriceMemory prices = new();

    /// <summary>When the player last read how soon the customers on the button pay off.</summary>
    private double lastReading = double.NegativeInfinity;

    private SequenceHandle? attractLoop;
    private bool isStoryPlaying;

    private void HandleBuyPress()
    {
        StopBuyCustomerAttractAnimation();
        if (!CanBuyCustomers)
            return;

        var isLesson = !Stage.Get<Input>().PointerWentUp; // which clicks by itself
        if (buyProgressButton.paysEachClick || isLesson || IsSureOfOffer())
        {
            BuyCustomers(CountCustomersSeen());
            return;
        }

        Refuse(DescribeHaste);
        NoteReading();
    }

    /// <summary>The player has asked for it, and so expects another price.</summary>
    private void ShowNewOffer()
    {
        (prices, lastReading) = (new(), double.NegativeInfinity);
        Refresh();
    }

    /// <summary>A click on the button counts as a question, and so does a mouse that rests there.</summary>
    private void NoteReading() => lastReading = Clock.UnscaledNow;

    /// <summary>A calm click is enough, unless it takes most of the cash for no bonus: about that, the player has to read first.</summary>
    private bool IsSureOfOffer() =>
        !Stage.Get<StrayClicks>().IsHasty
        && (!customerValue.IsRisky(Offered) || Clock.UnscaledNow - lastReading <= LongestMemory);

    /// <summary>With MAX, a payout that has only just landed doesn't make the click dearer than what the player has read.</summary>
    private int CountCustomersSeen() =>
        Math.Max(1, services.economy.GetMaxProgression(prices.LowestSeen, incrementAmount + 1, business, true));

    private void BuyCustomers(int customers)
    {
        business.IncrementProgression(customers, IncrementProgressionAnimated, OpenBreakpointCrate);
        ShowNewOffer();
        services.audioController.PlaySFXSound(VantorAudioDataBase.BUY_CUSTOMER);
        customerArrival.Play("Arrive");
        schemeView?.RushMachines();
    }

    private void HandleMissingCash() => Refuse(DescribeMissingCash);

    private void Refuse(Func<string> describeReason)
    {
        attractAnimation?.Play("Refuse");
        services.Refuse(buyProgressButton.Object, describeReason);
    }

    /// <summary>Empty as soon as the customers are worth a quick click.</summary>
    private string DescribeHaste() =>
        buyProgressButton.paysEachClick
            ? ""
            : Haste.FormatLocalized(customerValue.DescribePayback(Offered) + DescribeShortfall());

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

/// <summary>What a button has asked for lately. A player who clicks goes by what was there half a second ago.</summary>
internal sealed class PriceMemory
{
    /// <summary>The earlier prices, each with the time at which another took its place.</summary>
    private readonly Queue<(double Price, double End)> earlier = [];

    private double price = double.PositiveInfinity;

    private static double Now => Stage.Current.Clock.UnscaledNow;

    public double LowestSeen => earlier.Where(seen => IsRecent(seen.End)).Select(seen => seen.Price).Append(price).Min();

    public void Show(double newPrice)
    {
        if (newPrice == price)
            return;

        while (earlier.TryPeek(out var oldest) && !IsRecent(oldest.End))
            earlier.Dequeue();
        earlier.Enqueue((price, Now));
        price = newPrice;
    }

    private static bool IsRecent(double time) => Now - time <= StrayClicks.SecondsToReact;
}
