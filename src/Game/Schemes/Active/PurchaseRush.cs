using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// With MAX, one click after the other reaches a bonus each, and the next would spend all the money without reaching one. Or
/// money comes in between two clicks, and the second would spend it unseen. Unless the customers are worth it, the game warns, and
/// buys at the next click. A player who looks before each click is only warned of real mistakes, and not again after insisting.
/// Who is about to waste most of the money has to stop clicking before the next click buys.
/// </summary>
internal sealed class PurchaseRush(Clock clock)
{
    /// <summary>Clicks that come sooner after another belong to it.</summary>
    private const double LongestPause = 2;

    /// <summary>The second half of a double click is no answer to a warning. Meanwhile the button shakes.</summary>
    private const double DoubleClick = 0.3;

    /// <summary>Nor is a click of a row that was on before the warning, until the hand has paused for so long.</summary>
    private const double SecondsToDecide = 0.5;

    /// <summary>Where most of the money would be wasted, the player has to read why. No steady row of clicks has such pauses.</summary>
    private const double SecondsToRead = 3;

    /// <summary>A player who has insisted on a slow deal needs no warning for so long.</summary>
    private const double SecondsToForget = 300;

    /// <summary>A later click has forgotten the warning.</summary>
    private const double SecondsToAnswer = 15;

    /// <summary>An offer that costs so many times as much as the last is another one.</summary>
    private const double OtherPrice = 2;

    private double lastPurchase = double.MinValue;
    private double lastInsistence = double.MinValue;
    private double lastInsistenceOnWaste = double.MinValue;
    private double lastWarning = double.MinValue;
    private double lastPrice;
    private bool hasEarnedBonus;
    private bool interruptsRow;
    private bool isAboutWaste;

    /// <summary>The player is still clicking.</summary>
    public bool IsOn => IsRecent(lastPurchase, LongestPause);

    /// <summary>The player has seen the warning and still wants it.</summary>
    private bool IsAnswer =>
        IsWarned
        && !IsRecent(
            lastWarning,
            isAboutWaste ? SecondsToRead
                : interruptsRow ? SecondsToDecide
                : DoubleClick
        );

    private bool IsWarned => lastWarning > lastPurchase && IsRecent(lastWarning, SecondsToAnswer);

    /// <summary>Whether any purchase needs another click.</summary>
    /// <param name="isWaste">It takes most of the money, which would bring far more elsewhere.</param>
    public bool Wastes(Func<bool> isWaste) => !IsAnswer && !IsRecent(lastInsistenceOnWaste, SecondsToForget) && isWaste();

    /// <summary>Whether a purchase that reaches no bonus needs another click.</summary>
    /// <param name="price">What the player would pay.</param>
    /// <param name="isBargain">The customers soon pay for themselves.</param>
    /// <param name="isAskedFor">By a goal. That is no reason to spend money that the player hasn't seen.</param>
    /// <param name="isMistake">Something else on offer is far better.</param>
    /// <param name="takesSavings">The player could soon pay for something better than customers.</param>
    public bool GoesTooFar(
        double price,
        Func<bool> isBargain,
        Func<bool> isAskedFor,
        Func<bool> isMistake,
        Func<bool> takesSavings
    )
    {
        if (IsAnswer)
            return false;

        var isUnseen = IsOn && price > OtherPrice * lastPrice;
        var isInRow = IsWarned || (hasEarnedBonus && IsRecent(lastPurchase, SecondsToDecide));
        if ((isUnseen || isInRow || (hasEarnedBonus && !isBargain())) && takesSavings())
            return true;
        if (isUnseen || (isInRow && !isAskedFor()))
            return !isBargain();

        return !IsRecent(lastInsistence, SecondsToForget) && !isAskedFor() && isMistake();
    }

    public void NotePurchase(double price, bool hasEarnedBonus)
    {
        if (IsWarned && !hasEarnedBonus)
            lastInsistence = clock.UnscaledNow;
        if (IsWarned && isAboutWaste)
            lastInsistenceOnWaste = clock.UnscaledNow;
        (lastPurchase, lastPrice, this.hasEarnedBonus) = (clock.UnscaledNow, price, hasEarnedBonus);
    }

    /// <summary>A player who has just switched to MAX, or back, expects another price, and after a purchase knows the deal.</summary>
    public void NoteSwitch()
    {
        (lastPrice, hasEarnedBonus) = (double.PositiveInfinity, false);
        if (IsOn)
            lastInsistence = clock.UnscaledNow;
    }

    public void NoteWarning(bool isAboutWaste)
    {
        this.isAboutWaste = isAboutWaste;
        if (!IsWarned)
            interruptsRow = IsRecent(lastPurchase, SecondsToDecide);
        lastWarning = clock.UnscaledNow;
    }

    private bool IsRecent(double time, double pause) => clock.UnscaledNow - time < pause;
}
