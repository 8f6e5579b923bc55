using Tessaro.Engine;

namespace Vantor;

/// <summary>Rewinds the animation above it when it is disabled, so the clip starts from the beginning next time.</summary>
public sealed class ResetAnimationOnDisable : Component
{
    protected override void OnDisabled()
    {
        if (Object.GetAbove<Animator>() is not { Clips.Count: > 0 } animation)
        {
            Log.Warning("No animation clip set.", this);
            return;
        }

        animation.Play();
        animation.Stop();
    }
}
