using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class TitleNewsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleNewsTitleHeaderText { get; private set; } = null!;

    [Authored]
    public Colour titleNewsTitleHeaderColor { get; private set; } = Colour.White;
}
