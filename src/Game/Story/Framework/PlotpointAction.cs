using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>An authored action. Every loaded picture has a copy of its own.</summary>
public abstract class PlotpointAction : DataAsset, IPlotpointAction
{
    public abstract void Initialize(IPlotpoint plotpoint);

    public abstract void Cleanup();

    public abstract void Execute(IPlotpointFrame currentFrame);

    public abstract void ForceComplete();
}
