/*
 * Reports a quest's start by handing its name and chain step to QuestEvent as "questBegin".
 */
namespace Tessaro.Services.Trackwell;

public sealed class QuestBeginEvent(string? questName, string? chainName, int chainStepNumber, int chainTotalSteps)
    : QuestEvent("questBegin", questName, chainName, chainStepNumber, chainTotalSteps);
