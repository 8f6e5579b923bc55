using Tessaro.Engine;

namespace Vantor;

/// <summary>The sparkles around a new souvenir.</summary>
public sealed class EventRewardPropEffectView : ViewTemplate
{
    [Authored]
    private Skeleton animation = null!;

    [Authored]
    public bool isBehind { get; private set; } = true;

    public float seconds => animation.Clips[0].Length;
}
