namespace Vantor;

/// <summary>Whether a local roll may come to this reward.</summary>
public delegate bool FilterReward(IRewardData rewardData);
