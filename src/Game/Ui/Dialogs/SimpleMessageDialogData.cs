/*
 * Holds the message dialog's button text, converted from its localizable form at each read.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SimpleMessageDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString _buttonLabel = null!;

    public string buttonLabel => _buttonLabel;
}
