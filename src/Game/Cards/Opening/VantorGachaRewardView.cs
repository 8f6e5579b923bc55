using Tessaro.Engine;

namespace Vantor;

/// <summary>A crate that hops while it is closed, rattles once it is cracked, and bursts open.</summary>
public sealed class VantorGachaRewardView : ViewTemplate
{
    [Authored]
    private Animator animation = null!;

    public void PlayStatic() => animation.Play("Static");

    /// <summary>One wobble, as if it had just been put down.</summary>
    public void PlayShake1() => animation.Play("Wobble");

    public void TransitionToShake2() => animation.Play("Crack");

    public void PlayShake2() => animation.Play("Shake");

    public void PlayOpen() => animation.Play("Open");
}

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

    public bool WillOverrideSelector(IViewData viewData) => viewData is VantorGachaRewardViewData other && other.id == id;
}
