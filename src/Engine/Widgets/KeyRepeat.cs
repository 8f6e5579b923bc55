/*
 * Tells whether a key acts now: at its press, 0.4 seconds later and then every 0.04 seconds at
 * most, for the last pressed key alone.
 */
namespace Tessaro.Engine;

/// <summary>Repeats a key that is held down, as other programs do.</summary>
internal sealed class KeyRepeat(Input input, Clock clock)
{
    private const float FirstWait = 0.4f;
    private const float NextWait = 0.04f;

    private Key held;
    private double next;

    public bool Works(Key key)
    {
        if (input.WentDown(key))
        {
            held = key;
            next = clock.UnscaledNow + FirstWait;
            return true;
        }

        if (held != key || !input.IsDown(key) || clock.UnscaledNow < next)
            return false;

        // Counted from now, so a slow frame brings one repeat and no burst.
        next = clock.UnscaledNow + NextWait;
        return true;
    }
}
