/*
 * Holds the authored title, credit and button texts of a dialog; the title colour is white unless
 * authored otherwise.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class MessageQueueItemDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString defaultTitleText = null!;
    public LocalizableString creditTitleText = null!;
    public LocalizableString buttonText = null!;
    public Colour titleColour = Colour.White;
}
