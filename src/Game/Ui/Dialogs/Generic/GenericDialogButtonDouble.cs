using Tessaro.Engine;

namespace Vantor;

/// <summary>Two buttons side by side.</summary>
public sealed class GenericDialogButtonDouble : GenericDialogSectionBase
{
    [Authored] private ColourButton _buttonLeft = null!;
    [Authored] private ColourButton _buttonRight = null!;

    public event Action? onPressLeft;

    public event Action? onPressRight;

    public void Init(string labelLeft, string labelRight, GenericButtonColor colorLeft, GenericButtonColor colorRight)
    {
        _buttonLeft.Init(labelLeft, colorLeft);
        _buttonRight.Init(labelRight, colorRight);
        _buttonLeft.onPress += () => onPressLeft?.Invoke();
        _buttonRight.onPress += () => onPressRight?.Invoke();
    }

    public override void Cleanup()
    {
        _buttonLeft.Cleanup();
        _buttonRight.Cleanup();
        (onPressLeft, onPressRight) = (null, null);
    }
}
