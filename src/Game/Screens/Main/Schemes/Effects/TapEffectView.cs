/*
 * Moves a single reusable effect to each tap and plays its clip there once.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows where the player's taps land.</summary>
public sealed class TapEffectView : ViewTemplate
{
    [Authored]
    private Skeleton animation = null!;

    [Authored]
    private string animationName = "";

    public void Init() => Transform.LocalPosition = Vector3.Zero;

    public void Show(Vector3 position)
    {
        // Moved before playing, so the clip doesn't start at the previous tap.
        Transform.LocalPosition = position;
        animation.Play(0, animationName, loop: false);
    }
}

[Authored]
public sealed class TapEffectViewData : ViewDataTemplate;
