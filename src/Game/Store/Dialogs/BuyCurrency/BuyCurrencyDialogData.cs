/*
 * Holds the title and the four gap heights that BuyCurrencyDialog reads while it stacks its
 * sections.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class BuyCurrencyDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLabelLocId = null!;
    public float topSpacerHeight;
    public float titleInfoSpacerHeight;
    public float infoBuyButtonSpacerHeight;
    public float bottomSpacerHeight;

    /// <summary>
    /// The text is converted to a string at each read.
    /// </summary>
    public string localizedTitle => titleLabelLocId;
}
