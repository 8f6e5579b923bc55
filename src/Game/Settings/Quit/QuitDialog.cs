/*
 * Builds the quit confirmation from authored data: a title, then one content section, then
 * FinalizeSections. The section's buttons call back into the handlers here, where green closes the
 * dialog and red quits the app.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks whether the player really wants to leave the game.</summary>
public sealed class QuitDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 5, closeOnUnderlayPress: true);

        var data = services.viewDataManager.Get<QuitDialogData>();
        // With no close button in the title, green or a press on the underlay is the way back to
        // the game.
        AddTitle(data.titleLocId, hasCloseButton: false, data.titleColor);
        AddSection<QuitDialogContentSection, QuitDialogContentSectionData>()
            .Init(
                data.promptTextLocId,
                data.redButtonLabelTextLocId,
                data.greenButtonLabelTextLocId,
                HandleRedButtonPressed,
                HandleGreenButtonPressed
            );
        FinalizeSections();
    }

    public void HandleGreenButtonPressed() => HandleClosePress();

    public void HandleRedButtonPressed() => Stage.Get<AppState>().Quit();
}
