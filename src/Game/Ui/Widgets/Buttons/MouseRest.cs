using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Whether the mouse has neither moved, clicked nor turned its wheel for a while. Such a hand isn't on its way to anything.
/// </summary>
public sealed class MouseRest
{
    private const float LeastSeconds = 1.5f;

    private readonly Stage stage = Stage.Current;
    private Vector2 pointer = Stage.Current.Get<Input>().PointerPosition;
    private float seconds;

    public bool IsReached => seconds >= LeastSeconds;

    /// <summary>Of the mouse, in the world.</summary>
    public Vector2 Place => stage.Get<Screen>().Camera.ToWorld(pointer);

    /// <summary>Goes on when the hand has clicked nothing for so many seconds. A player who clicks in a row sees little else.</summary>
    /// <param name="longest">In seconds. Then it goes on all the same.</param>
    public static IEnumerator UntilClicksEnd(float seconds, float longest = float.PositiveInfinity)
    {
        var (input, clock) = (Stage.Current.Get<Input>(), Stage.Current.Clock);
        for (float quiet = 0, waited = 0; quiet < seconds && waited < longest; waited += clock.UnscaledDelta)
        {
            yield return null;
            quiet = input.PointerWentDown || input.PointerIsDown ? 0 : quiet + clock.UnscaledDelta;
        }
    }

    public void Restart() => seconds = 0;

    /// <summary>To be called in each frame.</summary>
    public void Update()
    {
        var input = stage.Get<Input>();
        var isAtRest = input.PointerPosition == pointer && !input.PointerIsDown && !input.WheelWasTurned;
        seconds = isAtRest ? seconds + stage.Clock.UnscaledDelta : 0;
        pointer = input.PointerPosition;
    }
}
