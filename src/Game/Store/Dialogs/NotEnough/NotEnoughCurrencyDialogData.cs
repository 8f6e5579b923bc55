using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class NotEnoughCurrencyDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>The currency that pays.</summary>
    public string outputCurrencyId = null!;
    public LocalizableString titleLabelLocId = null!;
    public Colour titleColor = Colour.White;
    public float topSpacerHeight;
    public float titleUpgradeSpacerHeight;
    public float upgradeMissingSpacerHeight;
    public float missingBuyButtonSpacerHeight;
    public float bottomSpacerHeight;

    public string localizedTitleLabel => titleLabelLocId;
}
