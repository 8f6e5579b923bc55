/*
 * Reports how a quest ended: success picks the event name, "questEnd" if true and "questFail" if
 * false.
 */
namespace Tessaro.Services.Trackwell;

public sealed class QuestEndEvent(string? questName, string? chainName, int chainStepNumber, int chainTotalSteps, bool success)
    : QuestEvent(success ? "questEnd" : "questFail", questName, chainName, chainStepNumber, chainTotalSteps);
