using Tessaro.Engine;

namespace Vantor;

/// <summary>Tells a developer where the running game has its data from. A click removes it.</summary>
public sealed class EditorModeOverlay : Component
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label dataLabel = null!;

    public void Init(bool isIterationData, string version)
    {
        button.onClick += HandleClick;
        dataLabel.Text = $"{(isIterationData ? "ITERATION" : "BACKEND")} DATA: ({version})";
    }

    public void HandleClick()
    {
        button.onClick -= HandleClick;
        Object.Destroy();
    }
}
