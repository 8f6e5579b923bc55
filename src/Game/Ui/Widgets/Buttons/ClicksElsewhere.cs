using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// For whatever the next click ends, wherever it is: a hint, or something that plays by itself. The player aims at what he
/// sees, so the click also does what it was aimed at. Only what costs something waits for a click of its own.
/// </summary>
public static class ClicksElsewhere
{
    /// <summary>Called at each press until the lifetime ends, before the press reaches anything.</summary>
    public static void OnEachPress(this Lifetime lifetime, Action handle)
    {
        var input = Stage.Current.Get<Input>();
        input.Pressing += Handle;
        lifetime.OnEnd(() => input.Pressing -= Handle);

        bool Handle(Vector2 place)
        {
            handle();
            return input.Hit(place)?.Object.GetAbove<TzoButton>() is not { spends: true, isEnabled: true };
        }
    }
}
