/*
 * Holds the label text that FacebookLoginButton.Init puts on a button, whichever concrete data
 * type is passed.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public abstract class FacebookButtonData : ViewDataTemplate
{
    [Authored]
    public LocalizableString buttonLabelLoc { get; private set; } = null!;
}
