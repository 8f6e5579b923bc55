/*
 * Declares the call that opens a crate with results already decided by the caller.
 */
namespace Vantor;

/// <summary>Opens crates on screen.</summary>
public interface IGachaOpenAnimationManager
{
    void OpenGacha(
        string rewardId,
        RewardResult[] rewardResultList,
        RewardResult rewardResultBonus,
        bool hasSummaryView,
        Action? onComplete
    );
}
