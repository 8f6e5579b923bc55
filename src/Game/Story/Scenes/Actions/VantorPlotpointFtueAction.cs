using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>Runs tutorial steps while its picture is shown.</summary>
[Authored]
public sealed class VantorPlotpointFtueAction : VantorPlotpointAction
{
    [Authored]
    private bool blockPlotpointWhileRunning = true;

    /// <summary>The steps, where they are written inside the action.</summary>
    [Authored]
    private FtueSequence? _ftueSequence;

    /// <summary>The steps, where they stand in a file of their own.</summary>
    [Authored]
    private AssetReferenceFtueSequence? ftueSequenceRef;

    public FtueSequence ftueSequence =>
        _ftueSequence
        ?? ftueSequenceRef?.asset
        ?? throw new KeyNotFoundException($"The frame action {name} has no tutorial steps.");

    public override bool isBlocking => blockPlotpointWhileRunning && running is { HasEnded: false };

    public void HandleFtueComplete() => Complete();

    /// <summary>Stops the steps, and takes back all that they have shown or lifted.</summary>
    public void Unload() => running?.End();

    /// <summary>Missing steps are noticed here, before the scene begins.</summary>
    public override void Initialize(IPlotpoint plotpoint)
    {
        base.Initialize(plotpoint);
        _ftueSequence ??= ftueSequence.Clone<FtueSequence>();
    }

    protected override void Begin(Lifetime lifetime)
    {
        if (plotpoint.editMode)
        {
            Unload();
            return;
        }

        ftueSequence.Initialize(plotpoint);
        lifetime.OnEnd(ftueSequence.Cleanup);
        lifetime.Follow(ftueSequence, nameof(ftueSequence.onComplete), HandleFtueComplete);
        ftueSequence.Begin();
    }
}
