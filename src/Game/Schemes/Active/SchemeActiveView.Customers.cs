using System.Globalization;
using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The customers: how many there are, how far the next bonus is, and what the next ones cost.</summary>
public sealed partial class SchemeActiveView
{
    private static readonly Vector3 MiddleOfButton = new(0, 5, 0);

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
    private CustomerProgressPreviewBar progressProgressBar = null!;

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

    private Colour customerIconColor;
    private int incrementAmount = 1;

    public ILayerable layerableCustomerProgress => _layerableCustomerProgress;

    public ILayerable layerableBuyCustomerButton => _layerableBuyCustomerButton;

    private bool CanBuyCustomers => incrementAmount >= 1 && !IsFull && business.CanIncrementProgression(incrementAmount);

    /// <summary>The customers on the button. It speaks of one while the money is missing.</summary>
    private int Offered => Math.Max(1, incrementAmount);

    /// <summary>True when the last breakpoint has been reached.</summary>
    private bool IsFull => business.businessSavedData.breakpointLevel >= business.breakpointSequence.breakpoints.Length;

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
    }

    /// <summary>The price is rounded up, as the player's cash is rounded down: a player who reads 41 here and there can buy.</summary>
    private void ShowOffer()
    {
        var price = services.economy.GetIncrementProgressionCost(Offered, business, true);
        progressGain.Text = IsFull ? services.shared.localizedMax : $"+{Offered.ToString(CultureInfo.InvariantCulture)}";
        progressCost.Text = IsFull ? "" : NumberFormatter.FormatDouble(Math.Ceiling(price));
        customerIcon.Enabled = !IsFull;
        cashIconRectTransform.Object.IsActiveSelf = !IsFull;
        customerIcon.Transform.PlaceBeside(progressGain, customerIconOffset);
        cashIconRectTransform.PlaceBeside(progressCost, -cashIconOffset);
        if (IsFull)
            progressGain.Transform.LocalPosition = MiddleOfButton; // nothing else is left there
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
