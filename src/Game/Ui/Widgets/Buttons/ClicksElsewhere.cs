using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>For whatever the next click ends, wherever it is: a hint, or something that plays by itself.</summary>
public static class ClicksElsewhere
{
    /// <summary>Called at each press until the lifetime ends, before the press reaches anything.</summary>
    /// <param name="handle">
    /// Gets the press's place on the screen. True lets the press also do what it was aimed at, as the player expects of whatever
    /// is seen there.
    /// </param>
    public static void OnEachPress(this Lifetime lifetime, Func<Vector2, bool> handle)
    {
        var input = Stage.Current.Get<Input>();
        input.Pressing += handle;
        lifetime.OnEnd(() => input.Pressing -= handle);
    }
}
