namespace Vantor;

/// <summary>Leaves out the remaining steps when the player has done what they teach, or can't do it.</summary>
public abstract class FtueSkipSequenceActionBase : FtueInstantActionBase
{
    protected sealed override void Do()
    {
        if (EvaluateSkipCondition())
            sequence.EndSequence();
    }

    protected abstract bool EvaluateSkipCondition();
}
