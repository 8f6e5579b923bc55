using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A single icon that plays a clip and then flies.</summary>
public class SingleClipRewardAnimationView : RewardAnimationView
{
    private const string RewardCollectClip = "RewardCollect";

    [Authored]
    private SceneObject rewardContainer = null!;

    [Authored]
    private Animator rewardAnimator = null!;

    [Authored]
    private Sprite currencyIcon = null!;

    private float animLength;
    private Vector3 defaultPosition;

    public void SetCurrencyIcon(Picture? icon) => currencyIcon.Picture = icon;

    public override void StartSequence(float delay) => Tween.On(Object).Wait(delay).Call(Present).Wait(animLength).Call(Fly);

    public override void StopSequence()
    {
        base.StopSequence();
        Tween.CancelAll(rewardContainer);
        PutBack();
    }

    protected override void OnCreated()
    {
        animLength = rewardAnimator.Clips.FirstOrDefault(clip => clip.Name == RewardCollectClip)?.Length ?? 0;
        defaultPosition = rewardContainer.Transform.LocalPosition;
        PutBack();
    }

    private void Present()
    {
        rewardContainer.IsActiveSelf = true;
        rewardAnimator.Enabled = true;
        rewardAnimator.SetTrigger("Play");
    }

    private void Fly()
    {
        rewardAnimator.Enabled = false;
        if (!TryFly(rewardContainer, 0, Arrive))
            HandleOnFinishedFail();
    }

    private void Arrive()
    {
        HandleOnFinishedSuccess();
        PlayCollectSound();
    }

    private void PutBack()
    {
        rewardAnimator.Enabled = false;
        rewardContainer.IsActiveSelf = false;
        rewardContainer.Transform.LocalPosition = defaultPosition;
    }
}
