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
        AddSection<DumpsterFireFtuePromptDialogImageSection>(imageSectionLayerables).Init(showPower);
        if (showPower)
            AddPower(forFTUE: true, showInfoButton: false, currency);
        AddSpeechBubble(strings);
        AddSpacer(confirmButton.Transform.Size.Y + confirmButton.Transform.Offset.Y);

        confirmLabel.Text = confirmButtonLabel;
        confirmButton.onClick += () => Confirm(onConfirmButtonPress);
        Present();
    }

    public override void HandleBackButtonPressed() { }

    private void AddSpeechBubble(LocalizableString[] lines)
    {
        var bubble = AddSection<DumpsterFireFtuePromptDialogSpeechBubbleSection>(imageSectionLayerables);
        bubble.Init(lines);
        bubble.onFinishDialog = () => (nextButton.Object.IsActiveSelf, confirmButton.Object.IsActiveSelf) = (false, true);
        nextButton.onClick += () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.DIALOGUE_NEXT);
            bubble.Next();
        };
    }
}

[Authored]
public sealed class DumpsterFireFtuePromptDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString localizedTitle = null!;
    public Colour titleColor = Colour.White;
}

/// <summary>The picture of Head Office, in a frame that leaves room for the fire's power if that is shown.</summary>
public sealed class DumpsterFireFtuePromptDialogImageSection : GenericDialogSectionBase
{
    [Authored]
    private float heightAbovePower;

    public void Init(bool showPower)
    {
        if (showPower)
            height = heightAbovePower;
    }
}

[Authored]
public sealed class DumpsterFireFtuePromptDialogImageSectionData : ViewDataTemplate;

public sealed class DumpsterFireFtuePromptDialogSpeechBubbleSection : GenericDialogSectionBase
{
    [Authored]
    private Label line = null!;

    [Authored]
    private Animator bubble = null!;

    private LocalizableString[] strings = [];
    private int currentIndex;

    /// <summary>Called when <see cref="Next"/> has reached the last line.</summary>
    public Action? onFinishDialog { get; set; }

    public void Init(LocalizableString[] localizableStrings)
    {
        (strings, currentIndex) = ([.. localizableStrings], 0);
        line.Text = strings[0];
    }

    public void Next()
    {
        currentIndex = Math.Min(currentIndex + 1, strings.Length - 1);
        line.Text = strings[currentIndex];
        bubble.Play("Pop");
        if (currentIndex == strings.Length - 1)
            onFinishDialog?.Invoke();
    }
}

[Authored]
public sealed class DumpsterFireFtuePromptDialogSpeechBubbleSectionData : ViewDataTemplate;
