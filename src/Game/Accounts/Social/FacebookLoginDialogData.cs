/*
 * Holds the login dialog's title, the title's colour and the spinner's text, a format that takes
 * the social network's name.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FacebookLoginDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString facebookLoginTitleText { get; private set; } = null!;

    [Authored]
    public LocalizableString connectingLocId { get; private set; } = null!;

    [Authored]
    public Colour facebookLoginTitleColor { get; private set; } = Colour.White;
}
