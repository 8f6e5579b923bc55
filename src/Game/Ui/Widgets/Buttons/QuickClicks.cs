using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Nobody pays by a click that was meant for something else: a row of clicks pays only where it began, until the hand pauses or moves,
/// or a scene is over. Nor does it close a window that has come meanwhile. And a double click pays once, though each click buys customers.
/// </summary>
public sealed class QuickClicks
{
    /// <summary>In seconds, between the halves of a double click. Who waits longer after a single click has seen what it did.</summary>
    private const double DoubleClick = 0.3;

    /// <summary>In seconds, between the clicks of a row. Who clicks on and on doesn't look each time.</summary>
    private const double LongestPause = 0.5;

    /// <summary>In seconds, until the player has seen that a scene is over. Who still clicks then wants what lies there.</summary>
    private const double TimeToSee = 0.5;

    /// <summary>In pixels, between the clicks of a row.</summary>
    private const float LongestWay = 24;

    private readonly Stage stage = Stage.Current;
    private (Vector2 Place, double Time) last;
    private bool clicksOn;
    private double lastPayment;
    private double rowEnds = double.PositiveInfinity;

    /// <summary>The scheme or card of <see cref="Aim"/>. All its buttons are meant.</summary>
    private HideableView? aimedEntry;

    public QuickClicks()
    {
        var input = stage.Get<Input>();
        input.Pressing += Counts;
        input.WheelTurned += EndRow; // the player has moved the list, and means what is there now
    }

    /// <summary>What the row of clicks began with. The player wants that, and no other price.</summary>
    public Component? Aim { get; private set; }

    /// <summary>The next click means what is there then.</summary>
    public void EndRow() => (Aim, lastPayment, rowEnds) = (null, double.NegativeInfinity, double.PositiveInfinity);

    /// <summary>The scene that the player was reading is over.</summary>
    public void EndRowSoon() => rowEnds = stage.Clock.UnscaledNow + TimeToSee;

    private bool Counts(Vector2 place)
    {
        FollowRow(place);
        var target = stage.Get<Input>().Hit(place)?.Object.GetAbove<IPressHandler>() as Component;
        if (target is null or InputBlockerView)
            return true; // it came too early, and does nothing

        if (last.Time >= rowEnds && target is not DialogUnderlayView) // a window that came after the scene is still to be read
            EndRow();
        if (Aim is null)
            (Aim, aimedEntry) = (target, EntryOf(target));
        return target switch
        {
            TzoButton { spends: true } price => IsMeant(price) && Pays(price),
            DialogUnderlayView => IsMeant(target),
            _ => true,
        };
    }

    private void FollowRow(Vector2 place)
    {
        var now = stage.Clock.UnscaledNow;
        var pause = Vector2.Distance(place, last.Place) <= LongestWay ? now - last.Time : double.PositiveInfinity;
        if (pause > (clicksOn ? LongestPause : DoubleClick))
            EndRow();
        (last, clicksOn) = ((place, now), pause <= LongestPause);
    }

    private bool IsMeant(Component target) => target == Aim || (aimedEntry is not null && aimedEntry == EntryOf(target));

    private bool Pays(TzoButton price)
    {
        if (price.isPaidOnce && last.Time - lastPayment < DoubleClick)
            return false;

        lastPayment = last.Time;
        return true;
    }

    private static HideableView? EntryOf(Component target) => target.Object.GetAbove<HideableView>();
}
