using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SchemeCardUpgradeDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLabelLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; }
}
