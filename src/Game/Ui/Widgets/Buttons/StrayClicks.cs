using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// When a window or another screen comes up by itself under a hand that is still clicking, the next click was meant for what was
/// there before. So is one where the player has just paid, if another price lies there by now. Such a click does nothing if it
/// would cost something.
/// </summary>
public sealed class StrayClicks
{
    /// <summary>Who wants to pay has seen the price by then, or has moved the mouse.</summary>
    private const double SecondsToNotice = 1;

    /// <summary>A click that comes sooner was on its way before, wherever it goes.</summary>
    private const double SecondsToReact = 0.5;

    /// <summary>What comes up so soon after a press is its answer. So is what a release brings up, however long the press was.</summary>
    private const double LongestAnswer = 0.3;

    /// <summary>Who has paid somewhere may pay there again for so long, without another look at the price.</summary>
    private const double SecondsInRow = 3;

    /// <summary>In pixels.</summary>
    private const float SamePlace = 24;

    private readonly Stage stage = Stage.Current;
    private (Vector2 Place, double Time)? lastPress;
    private (Vector2 Place, string Price, double Time)? lastPayment;
    private double lastChange = double.MinValue;

    /// <summary>When something came up by itself, unless the player has clicked elsewhere since.</summary>
    private double? surprise;

    public StrayClicks() => stage.Get<Input>().Pressing += IsMeant;

    private double Now => stage.Clock.UnscaledNow;

    /// <summary>To be called when something else comes up where the player may be clicking.</summary>
    public void NoteChange()
    {
        var isAnswer = stage.Get<Input>().PointerWentUp || Now - lastPress?.Time <= LongestAnswer;
        surprise = lastPress is null || isAnswer ? null : Now;
        lastChange = Now;
    }

    private bool IsMeant(Vector2 place)
    {
        if (lastPress is { } last && Vector2.Distance(place, last.Place) > SamePlace && Now - surprise > SecondsToReact)
            surprise = null;
        lastPress = (place, Now);
        if (stage.Get<Input>().PriceAt(place)?.Object.Name is not { } price)
            return true;

        var isMeant = !(Now - surprise <= SecondsToNotice) && !HasReplacedPrice(place, price);
        lastPayment = (place, price, Now); // who clicks once more means this one
        return isMeant;
    }

    private bool HasReplacedPrice(Vector2 place, string price) =>
        Now - lastChange <= SecondsToNotice
        && lastPayment is { } last
        && last.Price != price
        && Now - last.Time <= SecondsInRow
        && Vector2.Distance(place, last.Place) <= SamePlace;
}
