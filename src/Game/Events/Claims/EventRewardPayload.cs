/*
 * Carries a claim's rewards and a flag; equality compares the array by reference, not by contents.
 */
namespace Vantor;

public readonly record struct EventRewardPayload(RewardResult[] rewards, bool isGacha);
