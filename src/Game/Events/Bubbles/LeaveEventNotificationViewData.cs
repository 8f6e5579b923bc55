/*
 * Holds the authored label of the leave notification and converts it to a string when read.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class LeaveEventNotificationViewData : ViewDataTemplate
{
    [Authored]
    private LocalizableString backToMainLabelLoc = null!;

    public string localizedBackToMain => backToMainLabelLoc;
}
