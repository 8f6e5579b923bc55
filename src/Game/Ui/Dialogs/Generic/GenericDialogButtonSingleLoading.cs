/*
 * Swaps the button's label for a spinner and back. Both public methods go through Show, which
 * activates one and deactivates the other, while OnUpdate turns the spinner.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A button that shows a spinner instead of its label while it waits.</summary>
public class GenericDialogButtonSingleLoading : GenericDialogButtonSingle
{
    [Authored]
    private SceneObject loadingSpinner = null!;

    [Authored]
    private float speed = -250;

    public void UseLoadingSprite() => Show(isLoading: true);

    public void UseButtonLabel(string newLabel)
    {
        SetLabel(newLabel);
        Show(isLoading: false);
    }

    protected override void OnUpdate()
    {
        // Scaled by the frame's time: at a speed of -250, a delta of 0.02 turns it by -5.
        if (loadingSpinner.IsActive)
            loadingSpinner.Transform.Turn += Clock.Delta * speed;
    }

    private void Show(bool isLoading)
    {
        loadingSpinner.IsActiveSelf = isLoading;
        buttonLabel.Object.IsActiveSelf = !isLoading;
    }
}

[Authored]
public sealed class GenericDialogButtonSingleLoadingData : GenericDialogButtonBaseData;
