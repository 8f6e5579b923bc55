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

    /// <summary>What covered something before the lift covers it afterwards.</summary>
    protected virtual void PreprocessLayerable(LayerableComponentSet targetLayerable) => targetLayerable.SortComponents();

    /// <summary>A set of its own is lifted, so that the element's owner keeps its sets where they are.</summary>
    private void Lift(ILayerable target)
    {
        var lifted = new LayerableComponentSet(GetType().Name);
        lifted.AddRange(target.GetCanvases().Distinct());
        lifted.AddRange(target.GetRenderers().Distinct());
        var before = lifted.Members.Select(member => new InitialObjectSettings(member, member.Layer, member.Order)).ToList();
        Shown.OnEnd(() => before.ForEach(settings => settings.Restore()));
        PreprocessLayerable(lifted);

        var lift = Shown.Nested();
        lift.Layer(services.layerManager, lifted, LayerOr(moveToLayer, "Tutorial"));
        lift.Run(EndWith(lifted, lift));
    }

    /// <summary>The element may go before the sequence does, such as the tile of the last goal.</summary>
    private static IEnumerator EndWith(LayerableComponentSet lifted, Lifetime lift)
    {
        while (lifted.Members.Any(member => member.IsAlive))
            yield return null;
        lift.End();
    }

    /// <summary>Where something was drawn before it was lifted.</summary>
    private readonly record struct InitialObjectSettings(ISorted Member, int Layer, int Order)
    {
        public void Restore()
        {
            if (Member.IsAlive)
                (Member.Layer, Member.Order) = (Layer, Order);
        }
    }
}
