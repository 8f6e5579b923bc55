using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class TitleNewsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleNewsTitleHeaderText { get; private set; } = null!;
}
