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

internal static class StandInAnswers
{
    /// <summary>In the next frame, as an answer from outside would come.</summary>
    public static void Give(this StandInAnswer answer, Action success, Action refusal)
    {
        if (answer != StandInAnswer.Silence)
            Stage.Current.Post(answer == StandInAnswer.Success ? success : refusal);
    }
}
