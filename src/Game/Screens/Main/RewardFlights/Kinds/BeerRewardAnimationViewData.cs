using Tessaro.Engine;

namespace Vantor;

/// <summary>The flight of beer.</summary>
[Authored]
public sealed class BeerRewardAnimationViewData : RewardAnimationViewData;
