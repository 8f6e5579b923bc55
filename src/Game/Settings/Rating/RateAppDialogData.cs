/*
 * Holds the rating dialog's authored title and its colour, white by default.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RateAppDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLocId = null!;
    public Colour titleColor = Colour.White;
}
