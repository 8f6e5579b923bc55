using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// With MAX, one click after the other reaches a bonus each, and the next would spend all the money without reaching one. Who wants
/// that clicks once more.
/// </summary>
internal sealed class PurchaseRush(Clock clock)
{
    /// <summary>Clicks that come sooner after a purchase belong to it, and so do those that follow them as quickly.</summary>
    private const double LongestPause = 2;

    /// <summary>A click that comes sooner after a warning is the second of a double click.</summary>
    private const double SecondsToRead = 0.5;

    private double lastClick = double.MinValue;
    private double lastWarning = double.PositiveInfinity;
    private bool hasEarnedBonus;

    /// <summary>The player is still clicking.</summary>
    public bool IsOn => clock.UnscaledNow - lastClick < LongestPause;

    private bool HasReadWarning => clock.UnscaledNow - lastWarning > SecondsToRead;

    /// <summary>Whether a purchase that reaches no bonus needs another click.</summary>
    public bool GoesTooFar(Func<bool> isBargain) => hasEarnedBonus && (IsOn || !(HasReadWarning || isBargain()));

    public void NotePurchase(bool hasEarnedBonus) =>
        (lastClick, lastWarning, this.hasEarnedBonus) = (clock.UnscaledNow, double.PositiveInfinity, hasEarnedBonus);

    public void NoteWarning()
    {
        lastWarning = clock.UnscaledNow;
        if (IsOn)
            lastClick = clock.UnscaledNow;
    }
}
