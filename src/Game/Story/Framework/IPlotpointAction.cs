namespace Tessaro.Services.Plotpoints;

/// <summary>Something that happens while a picture is shown.</summary>
public interface IPlotpointAction
{
    void Initialize(IPlotpoint plotpoint);

    void Cleanup();

    void Execute(IPlotpointFrame currentFrame);

    /// <summary>The picture is being left.</summary>
    void ForceComplete();
}
