using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FreeEggsDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLabelLoc = null!;
    public Colour titleColour = Colour.White;
}
