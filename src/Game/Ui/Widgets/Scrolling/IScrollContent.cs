using Tessaro.Engine;

namespace Vantor;

/// <summary>What a <see cref="CustomScroller"/> moves.</summary>
public interface IScrollContent
{
    Transform transform { get; }

    /// <summary>All that there is to scroll, in the transform's own space.</summary>
    Rect scrollableRect { get; }

    /// <param name="scrollArea">What the player sees, in the transform's own space.</param>
    void UpdateVisibility(Rect scrollArea);
}
