using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// With MAX, one click after the other reaches a bonus each, and the next would spend all the money without reaching one. Or
/// money comes in between two clicks, and the second would spend it unseen. Or another scheme's purchase has just put the bonus
/// on this button out of reach. Unless there is a good reason to buy, the game warns, and the player can click once more. It also
/// warns before a deal that takes hours to pay for itself, but only the first time in a while.
/// </summary>
internal sealed class PurchaseRush(Clock clock)
{
    /// <summary>Clicks that come sooner after another belong to it.</summary>
    private const double LongestPause = 2;

    /// <summary>A click that comes sooner after a warning can't be the answer.</summary>
    private const double SecondsToRead = 1;

    /// <summary>A click that comes sooner after another is one of a row, and no answer, either.</summary>
    private const double SecondsToDecide = 0.5;

    /// <summary>A player who hasn't bought a slow deal for so long may not know how slow they have become.</summary>
    private const double SecondsToForget = 300;

    /// <summary>A later click has forgotten the warning.</summary>
    private const double SecondsToAnswer = 15;

    /// <summary>An offer that costs so many times as much as the last is another one.</summary>
    private const double OtherPrice = 2;

    private double lastPurchase = double.MinValue;
    private double lastSlowDeal = double.MinValue;
    private double firstWarning = double.MinValue;
    private double lastWarning = double.MinValue;
    private double lastPrice;
    private bool asksBack;

    /// <summary>The player is still clicking.</summary>
    public bool IsOn => IsRecent(lastPurchase, LongestPause);

    /// <summary>The player has read the warning and still wants it.</summary>
    private bool IsAnswer => IsWarned && !IsRecent(firstWarning, SecondsToRead) && !IsRecent(lastWarning, SecondsToDecide);

    private bool IsWarned => lastWarning > lastPurchase && IsRecent(lastWarning, SecondsToAnswer);

    private bool IsNewToPlayer => !IsRecent(lastSlowDeal, SecondsToForget);

    /// <summary>Whether a purchase that reaches no bonus needs another click.</summary>
    /// <param name="isAskedFor">By a goal. That is no reason to spend money that the player hasn't seen.</param>
    /// <param name="takesHours">to pay for itself.</param>
    /// <param name="takesSavings">The player could soon pay for something better than customers.</param>
    public bool GoesTooFar(
        double price,
        Func<bool> isBargain,
        Func<bool> isAskedFor,
        Func<bool> takesHours,
        Func<bool> takesSavings
    )
    {
        if (IsAnswer)
            return false;

        var isUnseen = HasGrown(price);
        if ((isUnseen || asksBack) && takesSavings())
            return true;

        var isDoubtful = asksBack || (IsNewToPlayer && takesHours());
        return (isUnseen || (isDoubtful && !isAskedFor())) && !isBargain();
    }

    public void NotePurchase(double price, bool hasEarnedBonus, bool takesHours)
    {
        (lastPurchase, lastPrice, asksBack) = (clock.UnscaledNow, price, hasEarnedBonus);
        if (takesHours)
            lastSlowDeal = lastPurchase;
    }

    /// <summary>A player who has just switched to MAX, or back, expects another price and needs no warning.</summary>
    public void NoteSwitch() => (lastPrice, asksBack) = (double.PositiveInfinity, false);

    /// <summary>The button no longer offers a bonus, though nothing was bought here.</summary>
    public void NoteLostBonus() => asksBack = true;

    public void NoteWarning()
    {
        if (!IsWarned)
            firstWarning = clock.UnscaledNow;
        (lastWarning, asksBack) = (clock.UnscaledNow, true);
    }

    private bool HasGrown(double price) => IsOn && price > OtherPrice * lastPrice;

    private bool IsRecent(double time, double pause) => clock.UnscaledNow - time < pause;
}
