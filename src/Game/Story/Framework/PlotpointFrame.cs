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

/// <inheritdoc cref="IPlotpointFrame"/>
public sealed class PlotpointFrame(SceneObject? sceneObject, SceneObject[] actors, IPlotpointAction[] plotpointActions)
    : IPlotpointFrame
{
    public SceneObject? sceneObject => Parts.Background;

    public SceneObject[] actors => Parts.Actors;

    public IPlotpointAction[] plotpointActions { get; set; } = plotpointActions;

    internal IEnumerable<SceneObject> Objects => actors.Prepend(sceneObject).OfType<SceneObject>();

    private (SceneObject? Background, SceneObject[] Actors) Parts { get; } = (sceneObject, actors);

    public void Initialize(IPlotpoint plotpoint)
    {
        foreach (var action in plotpointActions)
            action.Initialize(plotpoint);
    }

    public void Hide(IPlotpointFrame? newFrame = null)
    {
        foreach (var shown in Objects.Where(one => one != newFrame?.sceneObject && newFrame?.actors.Contains(one) is not true))
            shown.IsActiveSelf = false;
    }

    public void Show()
    {
        foreach (var shown in Objects)
            shown.IsActiveSelf = true;
    }

    public void Cleanup()
    {
        foreach (var action in plotpointActions)
            action.Cleanup();
    }
}
