using Tessaro.Engine;

namespace Vantor;

/// <summary>Runs tutorial steps while its picture is shown.</summary>
[Authored]
public sealed class VantorPlotpointFtueAction : VantorPlotpointAction
{
    [Authored]
    private bool blockPlotpointWhileRunning = true;

    [Authored]
    public FtueSequence ftueSequence { get; private set; } = null!;

    public override bool isBlocking => blockPlotpointWhileRunning && running is { HasEnded: false };

    protected override void Begin(Lifetime lifetime)
    {
        ftueSequence.Initialize(plotpoint);
        lifetime.OnEnd(ftueSequence.Cleanup);
        lifetime.Follow(ftueSequence, nameof(ftueSequence.onComplete), Complete);
        ftueSequence.Begin();
    }
}
