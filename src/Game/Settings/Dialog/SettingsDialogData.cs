using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SettingsDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour titleColour = Colour.White;
}
