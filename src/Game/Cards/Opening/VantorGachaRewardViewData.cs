/*
 * Holds the authored look of one crate, where three picture properties all return the same
 * picture, so changing it changes all of them.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>What one crate looks like.</summary>
[ListedViewData]
[Authored]
public sealed class VantorGachaRewardViewData : ViewDataTemplate, IViewDataOverrider
{
    /// <summary>The crate's reward.</summary>
    [Authored]
    public string id { get; private set; } = null!;

    /// <summary>The closed crate.</summary>
    [Authored]
    public Picture goalIconSprite { get; private set; } = null!;

    public Picture goalClaimIconSprite => goalIconSprite;

    public Picture miniCardBGSprite => goalIconSprite;

    /// <summary>
    /// Matches only crate data with an equal id.
    /// </summary>
    public bool WillOverrideSelector(IViewData viewData) => viewData is VantorGachaRewardViewData other && other.id == id;
}
