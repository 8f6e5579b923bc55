using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Holds the queue while rewards fly to their numbers.</summary>
public sealed class FloatingRewardPresentation(RewardAnimationManager rewardAnimationManager, Action? onAnimationComplete) : IPresentable
{
    private Action? _onAnimationComplete = onAnimationComplete;
    private Action<IPresentable>? _onPresentationCancel;
    private Task? _delayedPlayTask;

    public PresentationType presentationType => PresentationType.FloatingReward;

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        _onPresentationCancel = onCancel;
        _delayedPlayTask = new Task(WaitForRewards(onComplete));
    }

    public void Cancel()
    {
        var onCancel = _onPresentationCancel;
        (_onPresentationCancel, _onAnimationComplete) = (null, null);
        _delayedPlayTask?.Stop();
        _delayedPlayTask = null;
        onCancel?.Invoke(this);
    }

    private IEnumerator WaitForRewards(Action<IPresentable> onComplete)
    {
        yield return null; // those that were earned in this frame begin to fly
        yield return new Until(() => rewardAnimationManager.activeSequenceCount == 0);

        _delayedPlayTask = null;
        _onAnimationComplete?.Invoke();
        onComplete(this);
    }
}
