namespace Tessaro.Services.Trackwell;

public class QuestEvent : TrackwellEvent
{
    public QuestEvent(string eventName, string? questName, string? chainName, int chainStepNumber, int chainTotalSteps)
        : base(eventName)
    {
        Add("name", questName, 64);
        Add("chainName", chainName, 64);
        Add("chainStepNumber", chainStepNumber);
        Add("chainTotalSteps", chainTotalSteps);
    }
}

public sealed class QuestBeginEvent(string? questName, string? chainName, int chainStepNumber, int chainTotalSteps)
    : QuestEvent("questBegin", questName, chainName, chainStepNumber, chainTotalSteps);

public sealed class QuestEndEvent(string? questName, string? chainName, int chainStepNumber, int chainTotalSteps, bool success)
    : QuestEvent(success ? "questEnd" : "questFail", questName, chainName, chainStepNumber, chainTotalSteps);
