/*
 * Builds the last dialog of the deletion, with no close button and no closing by the underlay, so
 * that its one button leads out of the game.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The account is gone. The only way on is to close the game.</summary>
public sealed class DeleteAccountConfirmationDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: false);
        var texts = services.viewDataManager.Get<DeleteAccountConfirmationImageSectionData>();
        AddTitle(texts.titleText, hasCloseButton: false);
        var section = AddSection<DeleteAccountConfirmationImageSection, DeleteAccountConfirmationImageSectionData>();
        section.Init(texts);
        // Added in this order, the handlers close the dialog and then quit.
        section.onOkButtonPressed += HandleClosePress;
        section.onOkButtonPressed += Stage.Get<AppState>().Quit;
        AddSpacer(12);
        FinalizeSections();
    }
}
