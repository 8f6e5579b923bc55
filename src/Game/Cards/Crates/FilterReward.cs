namespace Vantor;

/// <summary>Says whether a crate that is rolled without the server may pay this reward.</summary>
public delegate bool FilterReward(IRewardData rewardData);
