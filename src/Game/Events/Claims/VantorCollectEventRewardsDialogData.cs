using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorCollectEventRewardsDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLoc = null!;
    public LocalizableString collectButtonLocId = null!;
    public Colour dialogPanelTint = Colour.Parse("#683CB5");
    public Colour dialogPanelDarkTint = Colour.Parse("#20103B");
}
