using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class OffersProductDetailsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString dealEndsInLocId = null!;

    [Authored]
    private LocalizableString guaranteedTextLocId = null!;

    [Authored]
    private LocalizableString saleTextLocId = null!;

    public string dealEndsInText => dealEndsInLocId;

    public string guaranteedText => guaranteedTextLocId;

    public string saleText => saleTextLocId;
}
