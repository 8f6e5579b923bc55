using Tessaro.Engine;

namespace Vantor;

/// <summary>The flight of eggs.</summary>
[Authored]
public sealed class EggRewardAnimationViewData : RewardAnimationViewData;
