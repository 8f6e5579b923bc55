using Tessaro.Engine;

namespace Tessaro.Core;

public static class RuntimeAnimatorExtensions
{
    /// <summary>Seconds; 0 where there is no such clip.</summary>
    public static float GetClipLength(this Animator? animator, string clipName) =>
        animator?.Clips.FirstOrDefault(clip => clip.Name == clipName)?.Length ?? 0;
}
