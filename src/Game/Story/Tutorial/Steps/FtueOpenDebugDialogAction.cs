/*
 * Opens a debug dialog with three authored localized texts, passed as title, content and button
 * label in that order, and removes it on a close press.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueOpenDebugDialogAction : FtueOpenDialogActionBase<DebugDialog>
{
    [Authored]
    private LocalizableString titleLocId = null!;

    [Authored]
    private LocalizableString contentLocId = null!;

    [Authored]
    private LocalizableString buttonLabelLocId = null!;

    protected override void OnDialogOpen(DebugDialog dialog)
    {
        dialog.Init(titleLocId, contentLocId, buttonLabelLocId);
        dialog.onClosePress += RemoveDialog;
    }
}
