using System.Collections;
using Tessaro.Engine;

namespace Vantor;

public static class MouseRest
{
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
}
