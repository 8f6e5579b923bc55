/*
 * Holds two texts, of which the login dialog shows one: for a first login or for the permission
 * alone.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FacebookLoginDialogImageSectionData : ViewDataTemplate
{
    [Authored]
    public LocalizableString loginTextLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString permissionsTextLocId { get; private set; } = null!;
}
