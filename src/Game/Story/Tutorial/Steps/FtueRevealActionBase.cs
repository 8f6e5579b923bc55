using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Cuts a hole into the darkness over an element until the step is undone.</summary>
public abstract class FtueRevealActionBase : FtueTargetedActionBase
{
    /// <summary>The hole's rim.</summary>
    [Authored]
    private Picture? sprite;

    public override void Undo() => Cleanup();

    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        var container = plotpoint.maskContainer
            ?? throw new InvalidOperationException($"{GetType().Name} needs a scene with a mask container.");
        var mask = Shown.AddView<FtueMaskView>(services.viewManager, services.viewDataManager.Get<FtueMaskViewData>(), container);
        mask.Init(targetElement, sprite);
        mask.lifetime.Layer(services.layerManager, mask.layerableElements, LayerOr(UsualLayer, "Story"));
        yield break;
    }
}
