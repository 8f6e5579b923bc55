using Tessaro.Engine;

namespace Vantor;

/// <summary>Two buttons side by side.</summary>
public sealed class GenericDialogButtonDouble : GenericDialogSectionBase
{
    [Authored]
    private ColourButton buttonLeft = null!;

    [Authored]
    private ColourButton buttonRight = null!;

    public event Action? onPressLeft;

    public event Action? onPressRight;

    public void Init(string labelLeft, string labelRight, GenericButtonColor colorLeft, GenericButtonColor colorRight)
    {
        buttonLeft.Init(labelLeft, colorLeft);
        buttonRight.Init(labelRight, colorRight);
        buttonLeft.onPress += () => onPressLeft?.Invoke();
        buttonRight.onPress += () => onPressRight?.Invoke();
    }

    public override void Cleanup()
    {
        buttonLeft.Cleanup();
        buttonRight.Cleanup();
        (onPressLeft, onPressRight) = (null, null);
    }
}
