using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Lifts an element out of the darkness until the step is undone or its sequence ends.</summary>
public abstract class FtueLayeringActionBase : FtueActionBase
{
    [Authored, Layer]
    private int moveToLayer = UsualLayer;

    [Authored]
    private bool blockInputUntilNextTapOrUndoAction = true;

    public override void Undo() => Cleanup();

    protected sealed override IEnumerator Run()
    {
        if (blockInputUntilNextTapOrUndoAction)
            sequence.AddPersistentInputBlocker();

        ILayerable target = null!;
        yield return Search(() => target = GetLayerable());
        Lift(target);
    }

    protected abstract ILayerable GetLayerable();

    /// <summary>A set of its own is lifted, so that the element's owner keeps its sets where they are.</summary>
    private void Lift(ILayerable target)
    {
        var lifted = new LayerableComponentSet(GetType().Name);
        lifted.AddRange(target.GetCanvases().Distinct());
        lifted.AddRange(target.GetRenderers().Distinct());
        var before = lifted.Members.Select(member => (member, member.Layer, member.Order)).ToList();
        Shown.OnEnd(() =>
        {
            foreach (var (member, layer, order) in before.Where(entry => entry.member.IsAlive))
                (member.Layer, member.Order) = (layer, order);
        });

        lifted.SortComponents();
        Shown.Layer(services.layerManager, lifted, LayerOr(moveToLayer, "Tutorial"));
    }
}
