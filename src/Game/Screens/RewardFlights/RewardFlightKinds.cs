using Tessaro.Engine;

namespace Vantor;

/// <summary>The flight of beer.</summary>
public sealed class BeerRewardAnimationView : SingleClipRewardAnimationView;

[Authored]
public sealed class BeerRewardAnimationViewData : RewardAnimationViewData;

/// <summary>The flight of cards.</summary>
public sealed class CardRewardAnimationView : SingleClipRewardAnimationView
{
    /// <summary>In the colour of the card's rarity.</summary>
    [Authored]
    private Sprite frame = null!;

    public void SetFrame(Picture? picture) => frame.Picture = picture;
}

/// <summary>It serves all cards, so it names no currency.</summary>
[Authored]
public sealed class CardRewardAnimationViewData : RewardAnimationViewData;

/// <summary>Notes that burst out before they fly.</summary>
[Authored]
public sealed class CashRewardAnimationViewData : RewardAnimationViewData;

/// <summary>The flight of crystals.</summary>
public sealed class CrystalRewardAnimationView : SingleClipRewardAnimationView;

[Authored]
public sealed class CrystalRewardAnimationViewData : RewardAnimationViewData;

/// <summary>The flight of eggs.</summary>
public sealed class EggRewardAnimationView : SingleClipRewardAnimationView;

[Authored]
public sealed class EggRewardAnimationViewData : RewardAnimationViewData;
