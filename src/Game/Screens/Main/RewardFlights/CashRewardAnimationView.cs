/*
 * Shows a burst of cash and then sends its notes to the target one by one. StartSequence plays the
 * burst and waits, Launch hides it and starts a flight per note, and Arrive puts each note back
 * and reports it. OnCreated must run first, as it records the notes' places and the clip's length.
 * StopSequence brings everything back to rest.
 */
using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Notes that burst out of what earned them and then fly one after the other.</summary>
public sealed class CashRewardAnimationView : RewardAnimationView
{
    private const string ExplosionClip = "Explosion";

    [Authored] private float _microDelay = 0.05f;
    [Authored] private Animator _cashExplosionAnimator = null!;
    [Authored] private SceneObject _explosionContainer = null!;
    [Authored] private SceneObject[] _cash = [];

    private float _animLength;
    private Vector3[] _places = [];

    public override void StartSequence(float delay)
    {
        followOrigin = true;
        _explosionContainer.IsActiveSelf = true;
        _cashExplosionAnimator.Enabled = true;
        _cashExplosionAnimator.SetTrigger("Explode");
        PlayCollectSound();
        // The burst starts at once and the delay only postpones the launch: with a delay of 0.3
        // and a clip of 1 second, the notes leave after 1.3 seconds.
        Tween.On(Object).Wait(delay + _animLength).Call(Launch);
    }

    public override void StopSequence()
    {
        base.StopSequence();
        followOrigin = false;
        EndExplosion();
        for (var i = 0; i < _cash.Length; i++)
        {
            Tween.CancelAll(_cash[i]);
            PutBack(i);
        }
    }

    protected override void OnCreated()
    {
        // Must come before StopSequence, which puts the notes back to these places.
        _places = Array.ConvertAll(_cash, note => note.Transform.LocalPosition);
        _animLength = _cashExplosionAnimator.Clips.FirstOrDefault(clip => clip.Name == ExplosionClip)?.Length ?? 0;
        StopSequence();
    }

    private void Launch()
    {
        followOrigin = false;
        EndExplosion();
        for (var i = 0; i < _cash.Length; i++)
        {
            // Each callback needs its own copy; the loop's i would have moved on by the time a
            // note arrives.
            var number = i;
            _cash[i].IsActiveSelf = true;
            if (TryFly(_cash[i], _microDelay * i, () => Arrive(number))) continue;

            Debug.LogWarning("Warning: Target not found for cash reward animation");
            HandleOnFinishedFail();
            return;
        }
    }

    private void Arrive(int number)
    {
        PutBack(number);
        // The last note starts last, so its arrival ends the whole sequence.
        if (number == _cash.Length - 1) HandleOnFinishedSuccess();
        else HandleOnTargetReached();
    }

    private void PutBack(int number)
    {
        _cash[number].IsActiveSelf = false;
        _cash[number].Transform.LocalPosition = _places[number];
    }

    private void EndExplosion()
    {
        _cashExplosionAnimator.Enabled = false;
        _explosionContainer.IsActiveSelf = false;
    }
}
