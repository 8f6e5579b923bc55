/*
 * Supplies the automation dialog's description by having the localized text formatted with the
 * scheme's name.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public class AutomationDialogData : ViewDataTemplate, IFtueHintDisplayViewData
{
    [Authored]
    private LocalizableString localizedAutomateDescription = null!;

    public string GetLocalizedAutomateDescription(string schemeName) => localizedAutomateDescription.FormatLocalized(schemeName);
}
