using Tessaro.Engine;

namespace Vantor;

/// <summary>A section that is one button.</summary>
public abstract class GenericDialogButtonBase : GenericDialogSectionBase
{
    public event Action? onPress;

    public static AnimatorController GetButtonAnimator(GenericDialogButtonBaseData data, GenericButtonColor color) =>
        color switch
        {
            GenericButtonColor.Green => data.greenButtonController,
            GenericButtonColor.Red => data.redButtonController,
            GenericButtonColor.Yellow => data.yellowButtonController,
            _ => throw new NotImplementedException("This genericDialog button color type is not implemented"),
        };

    public override void Cleanup() => onPress = null;

    protected void HandlePress() => onPress?.Invoke();
}

/// <summary>The data of a section whose buttons get their colour from code: a look for each colour.</summary>
public abstract class GenericDialogButtonBaseData : ViewDataTemplate
{
    [Authored]
    public AnimatorController greenButtonController { get; private set; } = null!;

    [Authored]
    public AnimatorController redButtonController { get; private set; } = null!;

    [Authored]
    public AnimatorController yellowButtonController { get; private set; } = null!;
}
