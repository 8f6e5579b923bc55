using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>How a stand-in for an outside service answers the next calls.</summary>
public enum StandInAnswer
{
    Success,
    Refusal,

    /// <summary>Never.</summary>
    Silence,
}

public static class StandInAnswers
{
    /// <summary>In the next frame at the earliest, as an answer from outside would come.</summary>
    public static void Give(this StandInAnswer answer, Action success, Action refusal, float delay = 0)
    {
        if (answer == StandInAnswer.Silence)
            return;

        var give = answer == StandInAnswer.Success ? success : refusal;
        if (delay > 0)
            _ = new Task(Later(delay, give));
        else
            Stage.Current.Post(give);
    }

    private static IEnumerator Later(float seconds, Action give)
    {
        yield return new Seconds(seconds);
        give();
    }
}
