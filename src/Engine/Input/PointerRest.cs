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
/// Finds what lies under a mouse that has come to rest. Only a movement begins a rest: what comes under the mouse by itself, or was
/// just clicked, isn't asked about. A finger never rests, since it moves only while it presses.
/// </summary>
internal sealed class PointerRest(Input input)
{
    private const float LeastSeconds = 0.5f;

    private IRestHandler? asked;
    private float? seconds;

    public void Move(Vector2 place)
    {
        seconds = 0;
        if (asked is not null && HandlerAt(place) != asked)
            End();
    }

    public void End()
    {
        seconds = null;
        var last = asked;
        asked = null;
        last?.OnPointerRestEnd();
    }

    /// <summary>To be called in each frame.</summary>
    public void Update(float delta)
    {
        seconds += delta;
        if (seconds is not >= LeastSeconds)
            return;

        seconds = null;
        if (HandlerAt(input.PointerPosition) is not { } handler || handler == asked)
            return;

        asked = handler;
        asked.OnPointerRest();
    }

    private IRestHandler? HandlerAt(Vector2 place) => input.Hit(place)?.Object.GetAbove<IRestHandler>();
}
