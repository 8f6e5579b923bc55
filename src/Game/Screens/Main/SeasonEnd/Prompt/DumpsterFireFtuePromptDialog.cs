/*
 * Stacks the tutorial's dialog from top to bottom: header, title, picture, the fire's power if
 * wanted, and the speech bubble. The next button steps the bubble through its lines. At the last
 * line the bubble's callback swaps that button for the confirm button, which goes through the
 * base's Confirm and so raises onConfirmButtonPress once at most.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Wendel explains the fire line by line. The tutorial step that opens it decides what confirming does, and removes it.</summary>
public sealed class DumpsterFireFtuePromptDialog : DumpsterFirePromptDialogBase
{
    private const float SPACING = 10;

    [Authored]
    private TzoButton nextButton = null!;

    [Authored]
    private TzoButton confirmButton = null!;

    [Authored]
    private Label confirmLabel = null!;

    public event Action? onConfirmButtonPress;

    /// <param name="strings">At least one line.</param>
    public void Init(
        VantorCurrency? currency,
        int seasonIndex,
        bool showPower,
        LocalizableString[] strings,
        LocalizableString confirmButtonLabel,
        ScreenServices services
    )
    {
        Init(services, SPACING, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<DumpsterFireFtuePromptDialogData>();
        AddHeader(seasonIndex, canAscend: true);
        AddTitle(data.localizedTitle, hasCloseButton: false, data.titleColor);
        AddSection<DumpsterFireFtuePromptDialogImageSection, DumpsterFireFtuePromptDialogImageSectionData>(imageSectionLayerables)
            .Init(showPower);
        if (showPower)
            AddPower(forFTUE: true, showInfoButton: false, currency);
        AddSpeechBubble(strings);
        // The confirm button is no section, so the stack has to leave room for its height and
        // offset.
        AddSpacer(confirmButton.Transform.Size.Y + confirmButton.Transform.Offset.Y);

        confirmLabel.Text = confirmButtonLabel;
        // The event is read at the press, not here, so handlers added after Init are called, too.
        confirmButton.onClick += () => Confirm(onConfirmButtonPress);
        Present();
    }

    /// <summary>
    /// Does nothing, just as a press on the underlay doesn't close the dialog: the tutorial goes on
    /// only by confirming.
    /// </summary>
    public override void HandleBackButtonPressed() { }

    private void AddSpeechBubble(LocalizableString[] lines)
    {
        var bubble = AddSection<
            DumpsterFireFtuePromptDialogSpeechBubbleSection,
            DumpsterFireFtuePromptDialogSpeechBubbleSectionData
        >(imageSectionLayerables);
        bubble.Init(lines);
        bubble.onFinishDialog = () => (nextButton.Object.IsActiveSelf, confirmButton.Object.IsActiveSelf) = (false, true);
        nextButton.onClick += () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.DIALOGUE_NEXT);
            bubble.Next();
        };
    }
}
