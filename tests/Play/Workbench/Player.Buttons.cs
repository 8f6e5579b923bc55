using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

// For players that don't know beforehand what they will click.
public sealed partial class Player
{
    /// <summary>Everything that a click on its middle would reach right now.</summary>
    public List<SceneObject> Tappables() =>
        [
            .. Stage
                .Front.Root.GetBelow<IPressHandler>()
                .OfType<Component>()
                .Where(handler => handler is not TzoButton { isEnabled: false })
                .Select(handler => handler.Object)
                .Where(target => IsInWindow(ScreenPoint(target)) && IsHit(target)),
        ];

    /// <summary>Where the object's middle is, in the shares of the window that <see cref="TapAt"/> takes.</summary>
    public Vector2 PlaceOf(SceneObject target) => ScreenPoint(target) / Screen.Size;

    /// <summary>Whether the button has the look of a price that the player can pay.</summary>
    public static bool LooksPayable(SceneObject button) =>
        button.Find("face")!.Get<Sprite>()!.Picture!.Name.Contains("green", StringComparison.Ordinal);

    /// <returns>False if none of them can be clicked right now.</returns>
    public bool TapFirstOf(params string[] names)
    {
        if (names.FirstOrDefault(CanTap) is not { } name)
            return false;

        Tap(name);
        return true;
    }

    /// <summary>Presses where the object is, whatever covers it, moves the pointer in this time, and releases it.</summary>
    /// <param name="by">In shares of the window.</param>
    public void Swipe(SceneObject from, Vector2 by, float seconds)
    {
        var (input, start, began) = (Input, ScreenPoint(from), secondsShown);
        var way = by * Screen.Size;
        input.Press(start);
        while (secondsShown < began + seconds)
        {
            Frame();
            input.Move(start + way * Math.Min(1, (float)(secondsShown - began) / seconds));
        }

        input.Release(start + way);
        Frame();
    }

    /// <summary>
    /// Presses with a second finger where the object is, whatever covers it, does something else meanwhile, and lets go there.
    /// </summary>
    public void PressDuring(SceneObject target, Action deed)
    {
        const int SecondFinger = 1;
        var (input, place) = (Input, ScreenPoint(target));
        prices.BeginTap(target, place);
        input.Press(place, SecondFinger);
        prices.EndTap();
        Frame();
        deed();
        input.Release(place, SecondFinger);
        Frame();
    }

    /// <summary>Moves two fingers side by side, from these places by the same way. All are shares of the window.</summary>
    /// <param name="look">runs after each frame</param>
    public void SwipeWithTwoFingers(Vector2 first, Vector2 second, Vector2 by, Action look)
    {
        const int Frames = 12;
        var (input, size) = (Input, Screen.Size);
        Vector2[] starts = [first * size, second * size];
        for (var finger = 0; finger < starts.Length; finger++)
            input.Press(starts[finger], finger);
        for (var i = 1; i <= Frames; i++)
        for (var finger = 0; finger < starts.Length; finger++) // they are heard of one after the other
        {
            input.Move(starts[finger] + by * size * i / Frames, finger);
            Frame();
            look();
        }

        for (var finger = 0; finger < starts.Length; finger++)
            input.Release(starts[finger] + by * size, finger);
        Frame();
    }

    /// <summary>Clicks all of these places before the game comes to its next frame, as a quick hand can while it stutters.</summary>
    /// <param name="places">in the shares of the window that <see cref="TapAt"/> takes</param>
    public void TapInOneFrame(IEnumerable<Vector2> places)
    {
        var input = Input;
        foreach (var place in places.Select(place => place * Screen.Size))
        {
            input.Press(place);
            input.Release(place);
        }

        Frame();
    }

    /// <summary>Turns the mouse wheel over the middle of the window.</summary>
    public void TurnWheel(int steps)
    {
        Input.Wheel(Screen.Size * new Vector2(0.5f, 0.45f), new Vector2(0, steps));
        Frame();
    }

    private bool IsInWindow(Vector2 point) => Screen.View.Contains(Screen.Camera.ToWorld(point));
}
