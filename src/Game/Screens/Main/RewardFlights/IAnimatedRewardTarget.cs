using Tessaro.Engine;

namespace Vantor;

/// <summary>Where rewards of one kind fly to.</summary>
public interface IAnimatedRewardTarget
{
    /// <summary>Returns null while there is nowhere to fly to.</summary>
    Transform? TryGetTarget();

    void NotifyTargetReached();
}
