/*
 * Holds the texts and the title colour of the confirmation dialog. Title, body and button text
 * each come as a pair, from which FacebookConfirmationDialog.Init picks by its isLogIn flag, while
 * the colour serves both forms.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FacebookConfirmationDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLogInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString titleLogOutLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyLogInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyLogOutLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString buttonLogInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString buttonLogOutLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;
}
