using Tessaro.Engine;

namespace Vantor;

/// <summary>Where rewards of one kind fly to.</summary>
public interface IAnimatedRewardTarget
{
    /// <summary>None while there is no place to fly to.</summary>
    Transform? TryGetTarget();

    void NotifyTargetReached();
}
