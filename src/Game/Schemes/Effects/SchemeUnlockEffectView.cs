using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Celebrates a scheme that has just opened.</summary>
public sealed class SchemeUnlockEffectView : ViewTemplate
{
    public event Action? onComplete;

    public void Init() => Transform.LocalPosition = Vector3.Zero;

    /// <summary>Called by its clip.</summary>
    [Authored]
    private void Complete() => onComplete?.Invoke();
}

[Authored]
public sealed class SchemeUnlockEffectViewData : ViewDataTemplate;
