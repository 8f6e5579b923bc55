/*
 * Holds the panel tints and the texts of the dialog that collects an event's prizes; the tints
 * have defaults in code, while the texts start as null and have to be authored.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorCollectEventRewardsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString titleLoc = null!;

    [Authored]
    private LocalizableString collectButtonLocId = null!;

    public Colour dialogPanelTint = Colour.Parse("#683CB5");
    public Colour dialogPanelDarkTint = Colour.Parse("#20103B");

    public string localizedTitle => titleLoc;

    public string localizedCollectButton => collectButtonLocId;
}
