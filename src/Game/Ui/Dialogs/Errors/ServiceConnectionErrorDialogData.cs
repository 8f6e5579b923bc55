/*
 * Holds the title colour and the texts of the dialog about a service that doesn't answer, behind
 * read-only properties.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class ServiceConnectionErrorDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private Colour _titleColor = Colour.White;

    [Authored]
    private LocalizableString titleLocId = null!;

    [Authored]
    private LocalizableString _bodyTextLocId = null!;

    [Authored]
    private LocalizableString continueLocId = null!;

    public Colour titleColor => _titleColor;

    /// <summary>
    /// Already a plain string, while the body stays a LocalizableString because the section must
    /// still format the service name into it.
    /// </summary>
    public string localizedTitle => titleLocId;

    /// <summary>{0} is the name of the service.</summary>
    public LocalizableString bodyTextLocId => _bodyTextLocId;

    public string localizedContinue => continueLocId;
}
