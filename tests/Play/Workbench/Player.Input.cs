using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

// Pointer and keyboard. Everything goes through the engine's real input events and its hit test.
public sealed partial class Player
{
    private double lastClick = double.NegativeInfinity;

    /// <summary>Hears what a click is about to hit. What it returns is called when the click is over.</summary>
    internal Func<SceneObject, Action?>? Tapping { get; set; }

    /// <summary>
    /// Waits until a click would reach the object with this name or end of path ("okay", "Shop/okay"), and clicks its middle.
    /// </summary>
    /// <param name="beside">An offset from the middle, in the object's own units.</param>
    public void Tap(string name, Vector2 beside = default) => TapCalmly(WaitUntilTappable(name, beside));

    /// <summary>Clicks like a person who wants what is there.</summary>
    public void TapCalmly(SceneObject target) => TapCalmly(ScreenPoint(target));

    /// <summary>Clicks where the object is, at once, whatever covers it. For double clicks and for testing blockers.</summary>
    public void TapOver(SceneObject target) => TapPixel(ScreenPoint(target));

    /// <summary>Clicks on in one place without a look, as a quick hand does: eight times a second.</summary>
    /// <param name="x">Like <paramref name="y"/>, a share of the window.</param>
    /// <param name="pause">In seconds.</param>
    public void ClickAt(float x, float y, int times, float pause = 0.125f)
    {
        for (; times > 0; times--)
        {
            TapAt(x, y);
            Wait(pause);
        }
    }

    /// <summary>Clicks a place in the window at once, whatever is there: (0, 0) is bottom left, (1, 1) top right.</summary>
    public void TapAt(float x, float y) => TapPixel(Screen.Size * new Vector2(x, y));

    /// <summary>Whether a click would reach an object with this name right now.</summary>
    public bool CanTap(string name) => Named(name).Any(candidate => IsHit(candidate));

    /// <summary>Moves the mouse over an object, and leaves it there for a moment.</summary>
    public void RestOn(string name) => RestAt(WaitUntilTappable(name, default));

    public void RestOver(SceneObject target) => RestAt(ScreenPoint(target));

    /// <summary>Presses an object for some seconds.</summary>
    /// <param name="look">Runs just before the release.</param>
    public void Hold(string name, float seconds, Action? look = null)
    {
        var point = WaitUntilTappable(name, default);
        Input.Press(point);
        Wait(seconds);
        look?.Invoke();
        Input.Release(point);
        Frame();
    }

    /// <summary>Presses an object, moves the pointer, and releases it there.</summary>
    /// <param name="by">In layout units.</param>
    public void Drag(string name, Vector2 by)
    {
        const int Frames = 12;
        var start = WaitUntilTappable(name, default);
        var way = by / Screen.UnitsPerWorldUnit * (Screen.Size.Y / (2 * Screen.Camera.OrthographicSize));
        Input.Press(start);
        for (var i = 1; i <= Frames; i++)
        {
            Frame();
            Input.Move(start + way * i / Frames);
        }

        Frame();
        Input.Release(start + way);
        Frame();
    }

    public void Type(string text)
    {
        foreach (var character in text)
        {
            Input.Type(character.ToString());
            Frame();
        }
    }

    /// <summary>Writes this into an input field instead of what it holds.</summary>
    public void Fill(string field, string text)
    {
        Tap(field);
        Press(Key.SelectAll);
        Type(text);
    }

    public void Press(Key key)
    {
        Input.KeyDown(key);
        Frame();
        Input.KeyUp(key);
        Frame();
    }

    /// <summary>Presses the back key.</summary>
    public void Escape() => Press(Key.Escape);

    private void RestAt(Vector2 point)
    {
        Input.Move(point);
        Wait(1);
    }

    private void TapPixel(Vector2 point)
    {
        CheckLeftovers();
        var input = Input; // the click may open or close a cover, which has its own
        var target = input.Hit(point)?.Object;
        var afterwards = target is null ? null : Tapping?.Invoke(target);
        prices.BeginTap(target, point);
        lastClick = secondsShown;
        input.Press(point);
        Frame();
        Frame();
        input.Release(point);
        Frame();
        prices.EndTap();
        afterwards?.Invoke();
    }

    private void TapCalmly(Vector2 point)
    {
        if (Input.Hit(point)?.Object.GetAbove<TzoButton>() is { isPaidOnce: true })
            Wait((float)(lastClick + 0.35 - secondsShown)); // a double click would pay only once
        TapPixel(point);
    }

    /// <returns>The pixel to click.</returns>
    private Vector2 WaitUntilTappable(string name, Vector2 beside)
    {
        SceneObject? reached = null;
        if (TryWaitUntil(() => (reached = Named(name).FirstOrDefault(candidate => IsHit(candidate, beside))) is not null))
            return ScreenPoint(reached!, beside);

        var above = Input.Hit(ScreenPoint(Find(name), beside))?.Object.Path ?? "nothing that takes clicks";
        throw new PlayFailedException($"\"{name}\" can't be clicked: there is {above} in its place.");
    }

    private Vector2 ScreenPoint(SceneObject target, Vector2 beside = default)
    {
        var point = target.Transform.ToWorld(new Vector3(target.Transform.Rect.Centre + beside, 0));
        return Screen.Camera.ToScreen(new Vector2(point.X, point.Y));
    }

    private bool IsHit(SceneObject target, Vector2 beside = default)
    {
        if (Input.Hit(ScreenPoint(target, beside)) is not { } hit)
            return false;

        return hit.Object == target
            || hit.Object.IsBelow(target)
            || PressHandlerOf(hit.Object) is { } handler && handler == PressHandlerOf(target);
    }

    private static Component? PressHandlerOf(SceneObject place) => place.GetAbove<IPressHandler>() as Component;
}
