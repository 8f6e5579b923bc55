using Tessaro.Engine;

namespace Vantor;

/// <summary>The flight of beer.</summary>
[Authored]
public sealed class BeerRewardAnimationViewData : RewardAnimationViewData;

/// <summary>The one flight of all cards. It names no currency.</summary>
[Authored]
public sealed class CardRewardAnimationViewData : RewardAnimationViewData;

/// <summary>Notes that burst out before they fly.</summary>
[Authored]
public sealed class CashRewardAnimationViewData : RewardAnimationViewData;

/// <summary>The flight of crystals.</summary>
[Authored]
public sealed class CrystalRewardAnimationViewData : RewardAnimationViewData;

/// <summary>The flight of eggs.</summary>
[Authored]
public sealed class EggRewardAnimationViewData : RewardAnimationViewData;
