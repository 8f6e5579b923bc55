/*
 * Carries the authored tint and two localizable texts for a dialog header, as plain data without
 * logic.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventPreShowDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour preShowDialogHeaderTextTint = Colour.White;
    public LocalizableString preShowDialogHeaderLoc = null!;
    public LocalizableString preShowDialogSubHeaderLoc = null!;
}
