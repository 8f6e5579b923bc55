using Tessaro.Engine;

namespace Vantor;

/// <summary>Lets rewards fly from their origin to the bars.</summary>
public delegate void OnAnimateRewardsCollect(RewardResult[] rewards, Transform origin, bool delayBetweenSequences);
