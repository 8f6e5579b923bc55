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
        services.corralManager.Hide();
        if (isFullScreen)
            HideCurrentScreen();
    }

    public void PlotpointEnd()
    {
        onPlotpointEnd?.Invoke();
        inPlotpoint = false;
        services.corralManager.Show();
        RestoreCurrentScreen();
        navBar.isGoalBeingClaimed = false;
    }
}
