/*
 * Adds an arrow view for the element it is given, layers it and plays a pop sound. The step then
 * ends at once without waiting for the player, and the arrow stays until Undo calls Cleanup.
 */
using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Points at an element until the step is undone.</summary>
public abstract class FtueShowArrowActionBase : FtueTargetedActionBase
{
    [Authored]
    private FtueArrowDirection arrowDirection;

    [Authored]
    private Vector2 arrowOffset;

    [Authored, Layer]
    private int showOnLayer = UsualLayer;

    [Authored]
    private bool useRightPosition;

    public override void Undo() => Cleanup();

    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        var arrow = Shown.AddView<FtueArrowView>(services);
        // The direction, offset and side are authored for each step, and the element supplies the
        // place they relate to.
        arrow.Init(targetElement, arrowDirection, arrowOffset, useRightPosition);
        arrow.lifetime.Layer(services.layerManager, arrow.layerableElements, LayerOr(showOnLayer, "TutorialTop"));
        services.audioController.PlaySFXSound(VantorAudioDataBase.TUT_ARROW_POP);
        yield break;
    }
}
