using Tessaro.Engine;

namespace Vantor;

/// <summary>What a <see cref="CustomScroller"/> moves.</summary>
public interface IScrollContent
{
    Transform transform { get; }

    /// <summary>The whole scrollable content, in the transform's local space.</summary>
    Rect scrollableRect { get; }

    /// <param name="scrollArea">The visible part, in the transform's local space.</param>
    void UpdateVisibility(Rect scrollArea);
}
