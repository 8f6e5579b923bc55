using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// For whatever the next click ends, wherever it is: a hint, or something that plays by itself. The player aims at what is on
/// the screen, so the click also does what it was aimed at. Only what costs something waits for a click of its own.
/// </summary>
public static class ClicksElsewhere
{
    /// <summary>Called at each press until the lifetime ends, before the press reaches anything.</summary>
    /// <param name="handle">Gets the press's place on the screen. False keeps the press from clicking anything else.</param>
    /// <param name="isMeant">Whether a press there is sure to be meant, though it costs something.</param>
    public static void OnEachPress(this Lifetime lifetime, Func<Vector2, bool> handle, Func<Vector2, bool>? isMeant = null)
    {
        var input = Stage.Current.Get<Input>();
        input.Pressing += Handle;
        lifetime.OnEnd(() => input.Pressing -= Handle);

        bool Handle(Vector2 place) => handle(place) && (isMeant?.Invoke(place) is true || !input.HitsPrice(place));
    }

    /// <summary>Whether a press there would cost something.</summary>
    public static bool HitsPrice(this Input input, Vector2 place) =>
        input.Hit(place)?.Object.GetAbove<TzoButton>() is { spends: true, isEnabled: true };
}
