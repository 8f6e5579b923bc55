using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Banknotes that burst out of their source and then fly to the cash counter one by one.</summary>
public sealed class CashRewardAnimationView : RewardAnimationView
{
    private const string ExplosionClip = "Explosion";

    [Authored]
    private float microDelay = 0.05f;

    [Authored]
    private Animator cashExplosionAnimator = null!;

    [Authored]
    private SceneObject explosionContainer = null!;

    [Authored]
    private SceneObject sumContainer = null!;

    [Authored]
    private SceneObject[] cash = [];

    private float animLength;
    private Vector3[] places = [];

    public override void StartSequence(float delay)
    {
        followOrigin = true;
        explosionContainer.IsActiveSelf = sumContainer.IsActiveSelf = true;
        cashExplosionAnimator.Enabled = true;
        cashExplosionAnimator.SetTrigger("Explode");
        PlayCollectSound();
        Tween.On(Object).Wait(delay + animLength).Call(Launch);
    }

    public override void StopSequence()
    {
        base.StopSequence();
        followOrigin = sumContainer.IsActiveSelf = false;
        EndExplosion();
        for (var i = 0; i < cash.Length; i++)
        {
            Tween.CancelAll(cash[i]);
            PutBack(i);
        }
    }

    protected override void OnCreated()
    {
        places = Array.ConvertAll(cash, note => note.Transform.LocalPosition);
        animLength = cashExplosionAnimator.Clips.FirstOrDefault(clip => clip.Name == ExplosionClip)?.Length ?? 0;
        StopSequence();
    }

    private void Launch()
    {
        followOrigin = false;
        EndExplosion();
        for (var i = 0; i < cash.Length; i++)
        {
            var number = i;
            cash[i].IsActiveSelf = true;
            if (TryFly(cash[i], microDelay * i, () => Arrive(number)))
                continue;

            Log.Warning("Warning: Target not found for cash reward animation");
            HandleOnFinishedFail();
            return;
        }
    }

    private void Arrive(int number)
    {
        PutBack(number);
        if (number == cash.Length - 1)
            HandleOnFinishedSuccess();
        else
            HandleOnTargetReached();
    }

    private void PutBack(int number)
    {
        cash[number].IsActiveSelf = false;
        cash[number].Transform.LocalPosition = places[number];
    }

    private void EndExplosion()
    {
        cashExplosionAnimator.Enabled = false;
        explosionContainer.IsActiveSelf = false;
    }
}
