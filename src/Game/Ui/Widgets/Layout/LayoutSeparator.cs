using Tessaro.Engine;

namespace Vantor;

/// <summary>A child of a layout group before or after which a new row or column begins.</summary>
public sealed class LayoutSeparator : Component
{
    [Authored]
    private bool _wrapBeforeThisElement;

    [Authored]
    private float _spacingBeforeElement;

    [Authored]
    private bool _wrapAfterThisElement;

    [Authored]
    private float _spacingAfterElement;

    public bool wrapBeforeThisElement => _wrapBeforeThisElement;

    public float spacingBeforeElement => _spacingBeforeElement;

    public bool wrapAfterThisElement => _wrapAfterThisElement;

    public float spacingAfterElement => _spacingAfterElement;
}
