using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// With MAX, one click after the other reaches a bonus each, and the next would spend all the money without reaching one. Unless
/// there is a good reason to buy, the game warns, and who wants it clicks once more.
/// </summary>
internal sealed class PurchaseRush(Clock clock)
{
    /// <summary>Clicks that come sooner after a purchase belong to it.</summary>
    private const double LongestPause = 2;

    /// <summary>A click that comes sooner after a warning is one of a row, and no answer.</summary>
    private const double SecondsToRead = 1;

    private double lastPurchase = double.MinValue;
    private double lastWarning = double.PositiveInfinity;
    private bool hasEarnedBonus;

    /// <summary>The player is still clicking.</summary>
    public bool IsOn => clock.UnscaledNow - lastPurchase < LongestPause;

    private bool HasReadWarning => clock.UnscaledNow - lastWarning > SecondsToRead;

    /// <summary>Whether a purchase that reaches no bonus needs another click.</summary>
    public bool GoesTooFar(Func<bool> isWorthIt) => hasEarnedBonus && !HasReadWarning && !isWorthIt();

    public void NotePurchase(bool hasEarnedBonus) =>
        (lastPurchase, lastWarning, this.hasEarnedBonus) = (clock.UnscaledNow, double.PositiveInfinity, hasEarnedBonus);

    public void NoteWarning() => lastWarning = clock.UnscaledNow;
}
