using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A component that has something to say when the mouse rests on it.</summary>
public interface IRestHandler
{
    void OnPointerRest();

    /// <summary>After that, when the mouse leaves the component, or a press or the wheel begins something else.</summary>
    void OnPointerRestEnd();
}

/// <summary>
/// Finds what lies under a mouse that has come to rest after a movement. A finger never rests, since it moves only while it
/// presses.
/// </summary>
internal sealed class PointerRest(Input input)
{
    private const float LeastSeconds = 0.5f;

    /// <summary>What the mouse has rested on or clicked. It isn't told of another rest before the mouse has left it.</summary>
    private IRestHandler? handled;

    /// <summary>Whether it was told of a rest that hasn't ended yet.</summary>
    private bool isResting;

    /// <summary>Since the last movement; null until the next one if that was a rest already.</summary>
    private float? secondsStill;

    public void Move(Vector2 place)
    {
        if (handled is not null && HandlerAt(place) != handled)
            Leave();
        secondsStill = 0;
    }

    /// <summary>The player does something else than look.</summary>
    public void End()
    {
        var clicked = HandlerAt(input.PointerPosition);
        Leave();
        handled = clicked;
    }

    /// <summary>The mouse is somewhere else.</summary>
    public void Leave()
    {
        var left = isResting ? handled : null;
        (handled, isResting, secondsStill) = (null, false, null);
        left?.OnPointerRestEnd();
    }

    /// <summary>To be called in each frame.</summary>
    public void Update(float delta)
    {
        secondsStill += delta;
        if (secondsStill is not >= LeastSeconds)
            return;

        secondsStill = null;
        if (HandlerAt(input.PointerPosition) is not { } handler || handler == handled)
            return;

        Leave();
        (handled, isResting) = (handler, true);
        handler.OnPointerRest();
    }

    private IRestHandler? HandlerAt(Vector2 place) => input.Hit(place)?.Object.GetAbove<IRestHandler>();
}
