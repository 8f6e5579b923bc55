/*
 * Holds the labels that FacebookPermissionsButtons.Init puts on its accept and decline buttons.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FacebookPermissionsButtonsData : ViewDataTemplate
{
    [Authored]
    public LocalizableString acceptButtonLabelLoc { get; private set; } = null!;

    [Authored]
    public LocalizableString declineButtonLabelLoc { get; private set; } = null!;
}
