using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class LinkSuccessDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyTextLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString reloadGameLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;
}
