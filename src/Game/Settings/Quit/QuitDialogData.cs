/*
 * Holds the authored title, prompt and button texts that the quit dialog reads when it is built;
 * the title is white by default.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class QuitDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLocId = null!;
    public Colour titleColor = Colour.White;
    public LocalizableString promptTextLocId = null!;
    public LocalizableString greenButtonLabelTextLocId = null!;
    public LocalizableString redButtonLabelTextLocId = null!;
}
