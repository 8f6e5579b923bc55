/*
 * Plays a clip on one reward icon and then flies it to the target. Control runs from StartSequence
 * through Present and Fly to Arrive, or ends as failed when TryFly returns false. StopSequence
 * cancels the flight and restores the position that OnCreated recorded.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>One icon that shows itself before it flies: a beer, a crystal, an egg, a card.</summary>
public sealed class SingleClipRewardAnimationView : RewardAnimationView
{
    private const string RewardCollectClip = "RewardCollect";

    [Authored] private SceneObject _rewardContainer = null!;
    [Authored] private Animator _rewardAnimator = null!;
    [Authored] private Sprite _currencyIcon = null!;

    private float _animLength;
    private Vector3 _defaultPosition;

    public void SetCurrencyIcon(Picture? icon) => _currencyIcon.Picture = icon;

    /// <summary>
    /// The icon stays hidden during the delay: with 0.3 and a clip of 0.5 seconds it appears at 0.3
    /// and flies at 0.8.
    /// </summary>
    public override void StartSequence(float delay) => Tween.On(Object).Wait(delay).Call(Present).Wait(_animLength).Call(Fly);

    public override void StopSequence()
    {
        base.StopSequence();
        Tween.CancelAll(_rewardContainer);
        PutBack();
    }

    protected override void OnCreated()
    {
        // Without the clip the length is 0, and the icon flies as soon as it is presented.
        _animLength = _rewardAnimator.Clips.FirstOrDefault(clip => clip.Name == RewardCollectClip)?.Length ?? 0;
        // Read before PutBack, which writes this position to the container.
        _defaultPosition = _rewardContainer.Transform.LocalPosition;
        PutBack();
    }

    private void Present()
    {
        _rewardContainer.IsActiveSelf = true;
        _rewardAnimator.Enabled = true;
        _rewardAnimator.SetTrigger("Play");
    }

    private void Fly()
    {
        _rewardAnimator.Enabled = false;
        if (!TryFly(_rewardContainer, 0, Arrive)) HandleOnFinishedFail();
    }

    private void Arrive()
    {
        HandleOnFinishedSuccess();
        PlayCollectSound();
    }

    private void PutBack()
    {
        _rewardAnimator.Enabled = false;
        _rewardContainer.IsActiveSelf = false;
        _rewardContainer.Transform.LocalPosition = _defaultPosition;
    }
}
