/*
 * Holds the prompt's texts and title colours, with separate ones for when the fire is unavailable,
 * and the id of a card. The id starts empty and both colours start white.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class DumpsterFirePromptDialogData : ViewDataTemplate, IDialogViewData
{
    public string helmoCardId = "";
    public LocalizableString localizedTitle = null!;
    public LocalizableString localizedUnavailableTitle = null!;
    public LocalizableString localizedStartFireButton = null!;
    public LocalizableString localizedUpgradeDumpsterPowerButton = null!;
    public LocalizableString localizedUnavailable = null!;
    public Colour titleColor = Colour.White;
    public Colour unavailableTitleColor = Colour.White;
}
