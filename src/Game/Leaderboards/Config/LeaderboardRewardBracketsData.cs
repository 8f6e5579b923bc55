using System.Diagnostics.CodeAnalysis;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The looks of all ranges of places.</summary>
[Authored]
public sealed class LeaderboardRewardBracketsData : DataAsset
{
    public List<LeaderboardRewardBracketsAssets> bracketsAssets = [];

    /// <summary>Stands before a range's places.</summary>
    public LocalizableString rankLabelLocId = null!;

    public bool TryGetBracketAssetsForId(string? bracketId, [NotNullWhen(true)] out LeaderboardRewardBracketsAssets? assets) =>
        (assets = bracketsAssets.Find(bracket => bracket.rewardBracketId == bracketId)) is not null;

    public Picture? GetRewardSprite(string? bracketId) =>
        TryGetBracketAssetsForId(bracketId, out var assets) ? assets.rewardBracketRewardSprite : null;
}
