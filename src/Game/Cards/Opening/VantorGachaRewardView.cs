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
