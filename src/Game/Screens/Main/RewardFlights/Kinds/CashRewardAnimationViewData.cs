using Tessaro.Engine;

namespace Vantor;

/// <summary>Notes that burst out before they fly.</summary>
[Authored]
public sealed class CashRewardAnimationViewData : RewardAnimationViewData;
