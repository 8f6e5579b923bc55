using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>How much of one currency the player has. While a reward arrives, the number rolls up.</summary>
public sealed class CurrencyDataInfo : CorrallableElement, IUpdateable
{
    [Authored]
    private Label currencyText = null!;

    [Authored]
    private Sprite currencyIcon = null!;

    /// <summary>Keeps the place in a layout group while the amount is hidden.</summary>
    [Authored]
    private SceneObject? layoutPlaceholder;

    /// <summary>True writes "1.20 K", false "1203".</summary>
    [Authored]
    private bool useNumberFormatter;

    [Authored]
    private bool useRollingIncrement = true;

    /// <summary>The share of the difference that is covered in a second.</summary>
    [Authored]
    private float rollAnimationSpeed = 1.5f;

    private double initialAmount;
    private double currentAmount;
    private double targetAmount;
    private bool enableRolling;

    [Authored]
    public Sprite? background { get; private set; }

    /// <summary>Covers the amount, for players who want to know what it is.</summary>
    [Authored]
    public TzoButton? hintButton { get; private set; }

    public void SetCurrencySprite(Picture? sprite) => currencyIcon.Picture = sprite;

    public void EnableRolling(bool isEnabled) => enableRolling = isEnabled;

    public void UpdateCurrencyAmount(double amount)
    {
        (initialAmount, targetAmount) = (currentAmount, amount);
        if (!useRollingIncrement)
            currentAmount = amount;
        UpdateView();
    }

    /// <summary>Cash is rounded down, as the price of customers is rounded up: who reads 41 here and there can buy.</summary>
    public void UpdateView()
    {
        if (useNumberFormatter)
            currencyText.Text = NumberFormatter.FormatDouble(Math.Floor(currentAmount));
        else
            currencyText.ShowWhole(currentAmount);
    }

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (currentAmount == targetAmount)
            return;

        currentAmount =
            enableRolling && targetAmount > initialAmount
                ? Math.Min(currentAmount + (targetAmount - initialAmount) * rollAnimationSpeed * deltaTime, targetAmount)
                : targetAmount;
        UpdateView();
    }

    public override void ToggleCorral(bool activateCorral)
    {
        base.ToggleCorral(activateCorral);
        layoutPlaceholder?.IsActiveSelf = activateCorral;
    }

    /// <summary>A pulse that is cut short never reports its end.</summary>
    protected override void OnDisabled() => enableRolling = false;
}
