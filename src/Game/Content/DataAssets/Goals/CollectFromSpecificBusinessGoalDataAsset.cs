/*
 * Wraps a goal record for collecting from one business, exposed as IGoalData.
 */
namespace Vantor;

public sealed class CollectFromSpecificBusinessGoalDataAsset(CollectFromSpecificBusinessGoalData record)
    : GoalDataAsset<CollectFromSpecificBusinessGoalData>(record);
