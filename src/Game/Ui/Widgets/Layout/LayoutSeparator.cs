using Tessaro.Engine;

namespace Vantor;

/// <summary>A child of a layout group before or after which a new row or column begins.</summary>
public sealed class LayoutSeparator : Component
{
    [Authored]
    public bool wrapBeforeThisElement { get; private set; }

    [Authored]
    public float spacingBeforeElement { get; private set; }

    [Authored]
    public bool wrapAfterThisElement { get; private set; }

    [Authored]
    public float spacingAfterElement { get; private set; }
}
