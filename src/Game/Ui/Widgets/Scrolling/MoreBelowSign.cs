using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows that a list goes on below its lower edge.</summary>
public sealed class MoreBelowSign : Component
{
    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private SceneObject arrow = null!;

    protected override void OnLateUpdate() => arrow.IsActiveSelf = scroller.HasMoreBelow;
}
