namespace Vantor;

/// <summary>One step of the tutorial.</summary>
public interface IFtueSequenceAction
{
    void Initialize(VantorPlotpoint plotpoint, FtueSequence sequence);

    /// <summary>Takes away what the step has shown.</summary>
    void Cleanup();

    void Begin(FtueActionCompleteHandler onComplete, FtueActionGotoHandler onJumpToAction);

    void Complete();

    /// <summary>Stops the step. What it has shown stays.</summary>
    void AfterComplete();
}
