using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Whenever the animated object around it is switched off, it comes back as its clip begins.</summary>
public sealed class ResetAnimationOnDisable : Component
{
    protected override void OnDisabled()
    {
        if (Object.GetAbove<Animator>() is not { Clips.Count: > 0 } animation)
        {
            Debug.LogWarning("No animation clip set.", this);
            return;
        }

        animation.Play();
        animation.Stop();
    }
}
