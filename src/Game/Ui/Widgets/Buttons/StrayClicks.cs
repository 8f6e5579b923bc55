using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// When a window or another screen comes up by itself under a hand that is still clicking, the next click was meant for what was
/// there before. So is one where the player has just paid, if something else is for sale there by now. Such a click does nothing
/// if it would cost something.
/// </summary>
public sealed class StrayClicks
{
    /// <summary>Who wants to pay has seen the price by then, or has moved the mouse.</summary>
    public const double SecondsToNotice = 1;

    /// <summary>A click that comes sooner was on its way before, wherever it goes.</summary>
    public const double SecondsToReact = 0.5;

    /// <summary>What comes up so soon after a press is its answer. So is what a release brings up, however long the press was.</summary>
    private const double LongestAnswer = 0.3;

    /// <summary>Who has paid somewhere may pay there again for so long, without another look at the price.</summary>
    private const double SecondsInRow = 3;

    /// <summary>In pixels.</summary>
    private const float SamePlace = 24;

    private readonly Stage stage = Stage.Current;
    private (Vector2 Place, double Time)? lastPress;
    private (Vector2 Place, double Time)? lastPayment;

    /// <summary>Until then, a click where the player has paid before isn't meant for what is for sale there now.</summary>
    private double otherPriceIsNewUntil = double.MinValue;

    /// <summary>When something came up by itself, unless the player has clicked elsewhere since.</summary>
    private double? surprise;

    public StrayClicks() => stage.Get<Input>().Pressing += IsMeant;

    private double Now => stage.Clock.UnscaledNow;

    /// <summary>To be called when something else comes up where the player may be clicking.</summary>
    public void NoteChange()
    {
        var input = stage.Get<Input>();
        var isAnswer = input.PointerWentUp || input.KeyWentDown || Now - lastPress?.Time <= LongestAnswer;
        surprise = lastPress is null || isAnswer ? null : Now;
    }

    /// <summary>
    /// To be called when a window goes. If a payment has closed it, another price may have been beneath that one. Who closes it by
    /// Escape knows what he is going back to.
    /// </summary>
    public void NoteUncovering()
    {
        NoteChange();
        if (lastPayment?.Time == lastPress?.Time && !stage.Get<Input>().KeyWentDown)
            NoteOtherPrice(SecondsToReact);
    }

    /// <summary>To be called when a click brings up another price than usual, maybe where the player has just paid the usual one.</summary>
    public void NoteOtherPrice(double secondsToNotice) => otherPriceIsNewUntil = Now + secondsToNotice;

    private bool IsMeant(Vector2 place)
    {
        if (lastPress is { } last && Vector2.Distance(place, last.Place) > SamePlace && Now - surprise > SecondsToReact)
            surprise = null;
        if (!HasJustPaidAt(place))
            otherPriceIsNewUntil = double.MinValue; // who clicks elsewhere has looked at what has come up
        lastPress = (place, Now);
        if (!stage.Get<Input>().HitsPrice(place))
            return true;
        if (Now - surprise <= SecondsToNotice || Now <= otherPriceIsNewUntil)
            return false;

        lastPayment = (place, Now);
        return true;
    }

    private bool HasJustPaidAt(Vector2 place) =>
        lastPayment is { } last && Now - last.Time <= SecondsInRow && Vector2.Distance(place, last.Place) <= SamePlace;
}
