namespace Vantor;

/// <summary>Receives what a reward pays; whoever claims the reward credits it.</summary>
public delegate void RewardPayoutHandler(RewardResult[] rewards);
