using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Keeps a click from paying a price that it can't have been meant for, because that has just come up. Quick clicks in one place are
/// a row, which belongs to the window that it began in: once another one is there, they pay nothing, and beneath a window that they
/// have closed they reach nothing at all. Nor do they for a moment after the last line of a scene. All other clicks count.
/// </summary>
public sealed class StrayClicks
{
    /// <summary>
    /// A player who clicks sooner after something has changed hasn't seen the change. A row ends when the hand rests for so long.
    /// </summary>
    private const double SecondsToReact = 0.5;

    /// <summary>What comes so soon after a click belongs to it: the second half of a double click, and what the click brings up.</summary>
    private const double SameClick = 0.3;

    /// <summary>A row that still goes on so long after it has closed a window is meant for what is there now, if that costs nothing.</summary>
    private const double LongestRow = 1;

    /// <summary>A row that has gone on for so long on one price is meant for it, wherever it began.</summary>
    private const double SecondsToInsist = 2;

    /// <summary>A player who clicks through a scene takes time for each line, and may go on for so long after the last one.</summary>
    private const double SecondsToStopReading = 1.5;

    /// <summary>In pixels.</summary>
    private const float SamePlace = 24;

    private readonly Stage stage = Stage.Current;

    /// <summary>The last click, whether it counted or not.</summary>
    private (Vector2 Place, double Time) last = (new(float.NegativeInfinity), double.PositiveInfinity);

    /// <summary>The last button of this row that a click has counted on, the window or screen around it, and when that was.</summary>
    private (TzoButton? Button, SceneObject? Window, double Time) aim;

    /// <summary>What the last click hit, whether it counted or not, and since when the row has hit that.</summary>
    private (TzoButton? Button, double Since) present;

    /// <summary>Where the mouse was when the player clicked the last scene to its end, and when that was.</summary>
    private (Vector2 Place, double Time) lastLine = (new(float.NegativeInfinity), double.NegativeInfinity);

    /// <summary>Whether the last click that counted has opened something. A practised player clicks on there without looking for long.</summary>
    private bool hasOpened;

    /// <summary>When something came up by itself.</summary>
    private double surprise = double.NegativeInfinity;

    /// <summary>The last list that has moved by itself, and when.</summary>
    private (SceneObject? List, double Time) move = (null, double.NegativeInfinity);

    public StrayClicks() => stage.Get<Input>().Pressing += IsMeant;

    /// <summary>Something has just come up by itself, and the player can't have seen it yet.</summary>
    public bool IsSurprised => Now - surprise <= SecondsToReact;

    private double Now => stage.Clock.UnscaledNow;

    /// <summary>The player has just clicked or pressed a key for it. A click that buys customers asks for nothing else.</summary>
    private bool IsAskedFor =>
        stage.Get<Input>() is var input
        && (
            input.KeyWentDown
            || (aim.Button is not { paysEachClick: true } && (input.PointerWentUp || Now - last.Time <= SameClick))
        );

    /// <summary>Whether the hand has stayed where it was between two clicks.</summary>
    public static bool IsSamePlace(Vector2 first, Vector2 second) => Vector2.Distance(first, second) <= SamePlace;

    /// <summary>To be called when something comes up where the player may be clicking.</summary>
    public void NoteChange()
    {
        hasOpened = IsAskedFor;
        surprise = hasOpened ? double.NegativeInfinity : Now;
    }

    /// <summary>To be called in each frame in which a list moves by itself: the price under the mouse is another one now.</summary>
    public void NoteMove(SceneObject list) => move = (list, Now);

    /// <summary>To be called when a click closes what covers the whole game, such as a commercial: the row may go on in the game.</summary>
    public void TakeOver(Stage cover) =>
        (last, aim, present) = ((cover.Get<Input>().PointerPosition, Now), (null, cover.Root, Now), default);

    /// <summary>To be called when the player clicks the last line of a scene away, and the game comes to light.</summary>
    public void NoteLastLine()
    {
        if (stage.Get<Input>() is { PointerWentUp: true } input) // otherwise it was a key, and the hand isn't clicking
            lastLine = (input.PointerPosition, Now);
    }

    private bool IsMeant(Vector2 place)
    {
        var hit = stage.Get<Input>().Hit(place)?.Object;
        var button = hit?.GetAbove<TzoButton>();
        var window = FindWindow(hit);
        var pause = IsSamePlace(place, last.Place) ? Now - last.Time : double.PositiveInfinity;
        var isNewRow = pause >= SecondsToReact;
        if (isNewRow || button != present.Button)
            present = (button, Now);

        var isReading = Now - lastLine.Time <= SecondsToStopReading && IsSamePlace(place, lastLine.Place);
        var isMeant =
            !isReading
            && (isNewRow || !IsMeantForAim(button, window, pause))
            && !(button is { isPrice: true } && IsUnseen(button));

        (last, hasOpened) = ((place, Now), hasOpened && !isMeant);
        if (!isReading && (isNewRow || (isMeant && button is not null))) // otherwise the row still belongs to its old window
            aim = (button, window, Now);
        return isMeant;
    }

    private bool IsUnseen(TzoButton price) =>
        IsSurprised || (Now - move.Time <= SecondsToReact && move.List is { } list && price.Object.IsBelow(list));

    /// <summary>Whether a click of a row was meant for what the row was aimed at before, and not for what it hits.</summary>
    /// <param name="pause">Since the last click of the row.</param>
    private bool IsMeantForAim(TzoButton? button, SceneObject? window, double pause)
    {
        if (button is not { isPrice: true }) // free: only a row that has just closed a window must not go on here
            return aim.Window is { IsActive: false } && pause < SameClick && Now - aim.Time < LongestRow;
        if (button == aim.Button) // the second half of a double click
            return !button.paysEachClick && Now - aim.Time < SameClick;
        if (window == aim.Window) // another price has come up in the same window
            return Now - aim.Time < SecondsToReact;

        // The price is in another window. If a click has opened that one, a short rest is enough.
        return Now - present.Since < SecondsToInsist && (!hasOpened || pause < SameClick);
    }

    /// <summary>The outermost view around an object.</summary>
    private SceneObject? FindWindow(SceneObject? part)
    {
        var canvas = stage.Get<Screen>().Canvas;
        while (part?.Parent is { } parent && parent != canvas)
            part = parent;
        return part;
    }
}
