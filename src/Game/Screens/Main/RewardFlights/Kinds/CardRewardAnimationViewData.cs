using Tessaro.Engine;

namespace Vantor;

/// <summary>The one flight of all cards. It names no currency.</summary>
[Authored]
public sealed class CardRewardAnimationViewData : RewardAnimationViewData;
