using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class ServiceConnectionErrorDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored] private Colour _titleColor = Colour.White;
    [Authored] private LocalizableString _titleLocId = null!;
    [Authored] private LocalizableString _bodyTextLocId = null!;
    [Authored] private LocalizableString _continueLocId = null!;

    public Colour titleColor => _titleColor;

    public string localizedTitle => _titleLocId;

    /// <summary>{0} is the name of the service.</summary>
    public LocalizableString bodyTextLocId => _bodyTextLocId;

    public string localizedContinue => _continueLocId;
}
