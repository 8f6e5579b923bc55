namespace Vantor;

/// <summary>Makes room for story scenes and tutorials.</summary>
public sealed partial class ScreenController
{
    private bool inPlotpoint;

    public event Action? onPlotpointBegin;

    public event Action? onPlotpointEnd;

    public void PlotpointBegin(bool isFullScreen)
    {
        onPlotpointBegin?.Invoke();
        inPlotpoint = true;
        if (isFullScreen)
            HideCurrentScreen();
    }

    public void PlotpointEnd()
    {
        onPlotpointEnd?.Invoke();
        inPlotpoint = false;
        RestoreCurrentScreen();
        navBar.isGoalBeingClaimed = false;
    }
}
