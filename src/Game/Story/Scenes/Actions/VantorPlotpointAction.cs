using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor;

public interface IVantorPlotpointAction : IPlotpointAction
{
    /// <summary>Clicks don't lead to the next picture now.</summary>
    bool isBlocking { get; }
}

/// <summary>What the game's frame actions share. Their files lie in <c>_Global/Story/Actions</c>.</summary>
public abstract class VantorPlotpointAction : PlotpointAction, IVantorPlotpointAction
{
    [Authored]
    private bool advancePlotpointOnComplete;

    public virtual bool isBlocking => false;

    protected VantorPlotpoint plotpoint { get; private set; } = null!;

    /// <summary>Lasts while the picture is shown.</summary>
    protected Lifetime? running { get; private set; }

    public override void Initialize(IPlotpoint plotpoint) => this.plotpoint = (VantorPlotpoint)plotpoint;

    public sealed override void Execute(IPlotpointFrame currentFrame) => Begin(running = new Lifetime());

    public override void ForceComplete() => running?.End();

    public override void Cleanup() => running?.End();

    protected abstract void Begin(Lifetime lifetime);

    protected void Complete()
    {
        ForceComplete();
        if (advancePlotpointOnComplete && !plotpoint.editMode)
            plotpoint.NextFrame();
    }

    /// <summary>Reports the share of the time that has passed, always below 1, and then completes the action.</summary>
    protected IEnumerator Glide(float duration, Action<float> show)
    {
        for (var passed = 0f; passed < duration; passed += plotpoint.Stage.Clock.Delta)
        {
            show(passed / duration);
            yield return null;
        }

        Complete();
    }
}
