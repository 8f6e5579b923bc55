using System.Collections;
using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The customers: how many there are, how far the next breakpoint is, and the button that buys more.</summary>
public sealed partial class SchemeActiveView
{
    private const string ANIM_ATTRACT = "BuyCustomerAttract";
    private const string BreakpointHitTrigger = "BreakpointHit";

    private static readonly LocalizableString ClickAgain = new("Scheme.customer.again");

    [Authored]
    private LayerableComponentSet _layerableCustomerProgress = new();

    [Authored]
    private LayerableComponentSet _layerableBuyCustomerButton = new();

    [Authored]
    private Transform progressIcon = null!;

    [Authored]
    private float progressCustomerIconOffset;

    [Authored]
    private Label progressAmount = null!;

    [Authored]
    private Label progressGain = null!;

    [Authored]
    private Label progressCost = null!;

    [Authored]
    private Label fullLabel = null!;

    [Authored]
    private CustomerProgressPreviewBar progressProgressBar = null!;

    /// <summary>What the next bonus pays.</summary>
    [Authored]
    private Sprite bonusIcon = null!;

    [Authored]
    private Label bonusCount = null!;

    /// <summary>The bar, which tells about the next bonus.</summary>
    [Authored]
    private TzoButton bonusButton = null!;

    [Authored]
    private Animator customerArrival = null!;

    [Authored]
    private Sprite customerIcon = null!;

    [Authored]
    private float customerIconOffset = 15;

    [Authored]
    private Transform cashIconRectTransform = null!;

    [Authored]
    private float cashIconOffset = 25;

    [Authored]
    private TzoButton buyProgressButton = null!;

    /// <summary>On the button while a click on it reaches the next bonus.</summary>
    [Authored]
    private Sprite bonusStar = null!;

    [Authored]
    private Animator? attractAnimation;

    [Authored]
    private int attractAnimationCount = 5;

    [Authored]
    private float attractAnimationFirstDelay = 7;

    [Authored]
    private float attractAnimationSubsequentDelay = 20;

    private Colour customerIconColor;
    private int progressionCapacity;
    private int incrementAmount = 1;
    private PurchaseRush rush = null!;
    private SequenceHandle? attractLoop;
    private bool isStoryPlaying;

    public ILayerable layerableCustomerProgress => _layerableCustomerProgress;

    public ILayerable layerableBuyCustomerButton => _layerableBuyCustomerButton;

    private bool CanBuyCustomers => incrementAmount >= 1 && !IsFull && business.CanIncrementProgression(incrementAmount);

    private bool IsOneClickTooMany =>
        navBar.maxMode
        && !bonusStar.Enabled
        && !season.CanAscend() // the fire would take the money
        && rush.GoesTooFar(
            Price,
            isBargain: () => CustomerValue.IsBargain(business, services.economy, incrementAmount),
            isAskedFor: () => IsAskedFor,
            takesHours: () => TakesHours
        );

    /// <summary>The customers on the button. It speaks of one while the money is missing.</summary>
    private int Offered => Math.Max(1, incrementAmount);

    private double Price => services.economy.GetIncrementProgressionCost(Offered, business, true);

    private bool TakesHours => CustomerValue.TakesHours(season, business, services, incrementAmount);

    private bool IsAskedFor =>
        season.goals.Any(goal => goal is IPurchaseGoal { canClaim: false } asking && asking.AsksForCustomerOf(business));

    /// <summary>True when the last breakpoint has been reached.</summary>
    private bool IsFull => business.businessSavedData.progression >= progressionCapacity;

    private void InitCustomers()
    {
        rush = new PurchaseRush(Clock);
        customerIconColor = customerIcon.Colour;
        progressionCapacity = business.breakpointSequence.GetBreakpointProgression(int.MaxValue);
    }

    private void HandleMaxSwitch()
    {
        rush.NoteSwitch();
        Refresh();
    }

    private void UpdateCustomers()
    {
        var affordable = services.economy.GetMaxProgression(season, business, true);
        incrementAmount = navBar.maxMode ? affordable : 1;
        ShowProgress(Math.Min(affordable, incrementAmount));
        ShowOffer();
        UpdateBuyProgressButtonState(CanBuyCustomers);
    }

    private void ShowProgress(int next)
    {
        var customers = business.businessSavedData.progression.ToString(CultureInfo.InvariantCulture);
        progressAmount.Text = customers;
        progressIcon.Offset = progressIcon.Offset with
        {
            X = progressCustomerIconOffset + progressAmount.Measure("2").X * customers.Length,
        };

        var place = business.businessSavedData.GetBreakpointProgression(business.breakpointSequence);
        var span = place.nextLevelProgression - place.currentLevelProgression;
        progressProgressBar.SetProgress(IsFull ? 1 : place.ProgressionPercent);
        progressProgressBar.SetPreviewProgress(span > 0 ? place.ProgressionPercent + next / (float)span : 0);
        bonusIcon.Picture = NextBonus.GetIcon(business, viewData.anyCardsIcon, services);
        bonusIcon.Enabled = bonusIcon.Picture is not null;
        bonusCount.Text = NextBonus.Count(season, business, services);
        var reachesBonus = next > 0 && business.businessSavedData.progression + next == place.nextLevelProgression;
        if (bonusStar.Enabled && !reachesBonus && !rush.IsOn)
            rush.NoteLostBonus();
        bonusStar.Enabled = reachesBonus;
    }

    private string DescribeOffer() =>
        IsFull
            ? NextBonus.Full
            : $"{CustomerValue.Describe(season, business, services, Offered)}<br>{NextBonus.Describe(season, business, services)}";

    /// <summary>What the player compares schemes by.</summary>
    private string DescribeCustomers()
    {
        var bonus = NextBonus.Describe(season, business, services);
        return IsFull ? bonus : $"{CustomerValue.Describe(season, business, services)}<br>{bonus}";
    }

    /// <summary>The price is rounded up, as the player's cash is rounded down: who reads 41 here and there can buy.</summary>
    private void ShowOffer()
    {
        progressGain.Text = IsFull ? "" : $"+{Offered.ToString(CultureInfo.InvariantCulture)}";
        progressCost.Text = IsFull ? "" : NumberFormatter.FormatDouble(Math.Ceiling(Price));
        fullLabel.Text = IsFull ? services.shared.localizedMax : "";
        customerIcon.Enabled = !IsFull;
        cashIconRectTransform.Object.IsActiveSelf = !IsFull;
        customerIcon.Transform.PlaceBeside(progressGain, customerIconOffset);
        cashIconRectTransform.PlaceBeside(progressCost, -cashIconOffset);
    }

    private void UpdateBuyProgressButtonState(bool enabled)
    {
        customerIcon.Colour = enabled ? customerIconColor : services.shared.grayedProgressButtonColour;
        if (enabled == buyProgressButton.isEnabled)
            return;

        buyProgressButton.SetEnabled(enabled);
        if (enabled)
            StartBuyCustomerAttractAnimationLoop();
        else
            StopBuyCustomerAttractAnimation();
    }

    private void IncrementProgression()
    {
        StopBuyCustomerAttractAnimation();
        if (!CanBuyCustomers)
            return;

        if (IsOneClickTooMany)
        {
            rush.NoteWarning();
            services.Refuse(attractAnimation);
            Advise(ClickAgain);
            return;
        }

        rush.NotePurchase(Price, hasEarnedBonus: navBar.maxMode && bonusStar.Enabled, TakesHours);
        business.IncrementProgression(incrementAmount, IncrementProgressionAnimated, OpenBreakpointCrate);
        services.audioController.PlaySFXSound(VantorAudioDataBase.BUY_CUSTOMER);
        customerArrival.Play("Arrive");
        schemeView?.RushMachines();
    }

    /// <summary>Who has bought until the money was gone knows why.</summary>
    private void HandleMissingCash()
    {
        services.Refuse(attractAnimation);
        if (rush.IsOn)
            return;

        var missing = MissingCash.Of(business.businessBalanceData.progressionCurrencyId, Price, services);
        if (IsFull)
            ShowHint(DescribeCustomers());
        else if (missing.IsEarnedSoon)
            ShowHint(missing.Describe());
        else
            Advise(missing.Describe());
    }

    /// <summary>Tells whether the customers on offer are worth their money.</summary>
    private void Advise(string detail) => ShowHint($"{CustomerValue.Describe(season, business, services, Offered)}<br>{detail}");

    private void ShowHint(string text) =>
        services.screenController.ShowTooltip(buyProgressButton.Object, text, PositionAlignment.VERTICAL);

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
