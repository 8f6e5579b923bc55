using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>A picture that is ready to be shown.</summary>
public interface IPlotpointFrame
{
    SceneObject? sceneObject { get; }

    SceneObject[] actors { get; }

    IPlotpointAction[] plotpointActions { get; }

    void Initialize(IPlotpoint plotpoint);

    /// <summary>What it shares with the new frame stays.</summary>
    void Hide(IPlotpointFrame? newFrame = null);

    void Show();

    void Cleanup();
}
