using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class TransferDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signInToSyncGooglePlayLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signOutLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signedInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString crossPlatformSupportLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString connectingLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signingOutLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColour { get; private set; } = Colour.White;
}
