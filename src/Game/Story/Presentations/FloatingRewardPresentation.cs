using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Holds the queue while rewards fly to their numbers.</summary>
public sealed class FloatingRewardPresentation(RewardAnimationManager rewardAnimationManager, Action? onAnimationComplete)
    : IPresentable
{
    private Action? onAnimationComplete = onAnimationComplete;
    private Action<IPresentable>? onPresentationCancel;
    private Task? delayedPlayTask;

    public PresentationType presentationType => PresentationType.FloatingReward;

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        onPresentationCancel = onCancel;
        delayedPlayTask = new Task(WaitForRewards(onComplete));
    }

    public void Cancel()
    {
        var onCancel = onPresentationCancel;
        (onPresentationCancel, onAnimationComplete) = (null, null);
        delayedPlayTask?.Stop();
        delayedPlayTask = null;
        onCancel?.Invoke(this);
    }

    private IEnumerator WaitForRewards(Action<IPresentable> onComplete)
    {
        yield return null; // those that were earned in this frame begin to fly
        yield return new Until(() => rewardAnimationManager.activeSequenceCount == 0);

        delayedPlayTask = null;
        try
        {
            onAnimationComplete?.Invoke();
        }
        finally
        {
            onComplete(this);
        }
    }
}
