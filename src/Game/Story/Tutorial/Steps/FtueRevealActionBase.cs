using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Cuts a hole into the darkness over an element until the step is undone.</summary>
public abstract class FtueRevealActionBase : FtueTargetedActionBase
{
    /// <summary>The hole's rim.</summary>
    [Authored]
    private Picture? sprite;

    /// <summary>Keeps the rim's corners as they are, and stretches only its edges.</summary>
    [Authored]
    private bool nineSliceSprite;

    private FtueMaskView? mask;

    public override void Undo()
    {
        if (mask is not { IsAlive: true })
            Debug.LogWarning("FtueRevealAction was targeted by an Undo action but it has no active mask.");

        Cleanup();
    }

    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        var container = plotpoint.maskContainer
            ?? throw new InvalidOperationException($"{GetType().Name} needs a scene with a mask container.");
        mask = Shown.AddView<FtueMaskView>(services, container);
        mask.Init(targetElement, sprite, nineSliceSprite);
        mask.lifetime.Layer(services.layerManager, mask.layerableElements, LayerOr(UsualLayer, "Story"));
        yield break;
    }
}
