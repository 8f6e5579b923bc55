using Tessaro.Engine;

namespace Vantor;

/// <summary>The flight of crystals.</summary>
[Authored]
public sealed class CrystalRewardAnimationViewData : RewardAnimationViewData;
