using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The customers: how many there are, how far the next bonus is, and what the next ones cost.</summary>
public sealed partial class SchemeActiveView
{
    private static readonly LocalizableString FullText = new("Scheme.full");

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

    private Colour customerIconColor;
    private int incrementAmount = 1;
    private CustomerValue customerValue = null!;

    public ILayerable layerableCustomerProgress => _layerableCustomerProgress;

    public ILayerable layerableBuyCustomerButton => _layerableBuyCustomerButton;

    private bool CanBuyCustomers => incrementAmount >= 1 && !IsFull && business.CanIncrementProgression(incrementAmount);

    /// <summary>The customers on the button. It speaks of one while the money is missing.</summary>
    private int Offered => Math.Max(1, incrementAmount);

    private double Price => services.economy.GetIncrementProgressionCost(Offered, business, true);

    /// <summary>True when the last breakpoint has been reached.</summary>
    private bool IsFull => customerValue.MissingToBonus <= 0;

    private void InitCustomers()
    {
        customerValue = new(season, business, services);
        customerIconColor = customerIcon.Colour;
    }

    private void UpdateCustomers()
    {
        var affordable = services.economy.GetMaxProgression(season, business, true);
        incrementAmount = navBar.maxMode ? affordable : 1;
        ShowProgress(Math.Min(affordable, Offered));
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
        bonusIcon.Picture = customerValue.GetRewardIcon(viewData.anyCardsIcon);
        bonusIcon.Enabled = bonusIcon.Picture is not null;
        bonusCount.Text = customerValue.RewardCount;
        bonusStar.Enabled = next > 0 && next == customerValue.MissingToBonus;
    }

    /// <summary>The price is rounded up, as the player's cash is rounded down: a player who reads 41 here and there can buy.</summary>
    private void ShowOffer()
    {
        progressGain.Text = IsFull ? "" : $"+{Offered.ToString(CultureInfo.InvariantCulture)}";
        progressCost.Text = IsFull ? "" : NumberFormatter.FormatDouble(Math.Ceiling(Price));
        fullLabel.Text = IsFull ? FullText : "";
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
}
