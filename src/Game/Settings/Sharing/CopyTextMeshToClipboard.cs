using Tessaro.Engine;

namespace Vantor;

/// <summary>Lies on a label, and lets the player copy its text by clicking it five times.</summary>
public sealed class CopyTextMeshToClipboard : TapArea, IPressHandler
{
    public const int NUMBER_OF_TAPS = 5;

    [Authored]
    private Label label = null!;

    [Authored]
    private Action? onCopy;

    private int taps;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (taps < NUMBER_OF_TAPS && ++taps == NUMBER_OF_TAPS)
            onCopy?.Invoke();
    }

    [Authored]
    public void CopyToClipboard() => NativeSharingUtils.CopyToClipboard(label.Text);
}
