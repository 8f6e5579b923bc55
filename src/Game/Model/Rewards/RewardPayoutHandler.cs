namespace Vantor;

/// <summary>Receives what a reward pays, and has to credit it.</summary>
public delegate void RewardPayoutHandler(RewardResult[] rewards);
