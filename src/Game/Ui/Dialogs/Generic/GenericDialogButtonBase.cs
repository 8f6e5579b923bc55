namespace Vantor;

/// <summary>A section that is one button.</summary>
public abstract class GenericDialogButtonBase : GenericDialogSectionBase
{
    public event Action? onPress;

    public override void Cleanup() => onPress = null;

    protected void HandlePress() => onPress?.Invoke();
}
