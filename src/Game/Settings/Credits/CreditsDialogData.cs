using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CreditsDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour titleColour = Colour.White;
}
