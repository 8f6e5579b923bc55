using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class BuyCurrencyDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLabelLocId = null!;
}
