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
/// Finds what lies under a mouse that has come to rest. Only a movement begins a rest, and what was asked about or clicked isn't
/// asked about again before the mouse has left it: a hand that clicks doesn't lie still. A finger never rests, since it moves only
/// while it presses.
/// </summary>
internal sealed class PointerRest(Input input)
{
    private const float LeastSeconds = 0.5f;

    private IRestHandler? known;
    private bool isAsked;
    private float? seconds;

    public void Move(Vector2 place)
    {
        if (known is not null && HandlerAt(place) != known)
            Leave();
        seconds = 0;
    }

    /// <summary>The player does something else than look.</summary>
    public void End()
    {
        var place = HandlerAt(input.PointerPosition);
        Leave();
        known = place;
    }

    /// <summary>The mouse is somewhere else.</summary>
    public void Leave()
    {
        var last = isAsked ? known : null;
        (known, isAsked, seconds) = (null, false, null);
        last?.OnPointerRestEnd();
    }

    /// <summary>To be called in each frame.</summary>
    public void Update(float delta)
    {
        seconds += delta;
        if (seconds is not >= LeastSeconds)
            return;

        seconds = null;
        if (HandlerAt(input.PointerPosition) is not { } handler || handler == known)
            return;

        Leave();
        (known, isAsked) = (handler, true);
        handler.OnPointerRest();
    }

    private IRestHandler? HandlerAt(Vector2 place) => input.Hit(place)?.Object.GetAbove<IRestHandler>();
}
