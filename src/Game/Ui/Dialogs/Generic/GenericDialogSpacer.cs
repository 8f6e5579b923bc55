namespace Vantor;

/// <summary>Room between two sections.</summary>
public sealed class GenericDialogSpacer : GenericDialogSectionBase
{
    public void Init(float newHeight) => height = newHeight;
}
