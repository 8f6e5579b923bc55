namespace Tessaro.Engine;

/// <summary>A key that is held down works again and again, as in any other program.</summary>
internal sealed class KeyRepeat(Input input, Clock clock)
{
    private const float FirstWait = 0.4f;
    private const float NextWait = 0.04f;

    private Key held;
    private float next;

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

        next = clock.UnscaledNow + NextWait;
        return true;
    }
}
