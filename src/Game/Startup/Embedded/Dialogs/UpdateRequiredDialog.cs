using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Tells the player that the game must be updated. Only its button closes it.</summary>
public sealed class UpdateRequiredDialog : StartupDialog
{
    [Authored]
    private Label bodyMessage = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private Label buttonLabel = null!;

    /// <summary>As a clip, because the controller knows no sounds by name before the game's bundles are loaded.</summary>
    [Authored]
    private SoundClip closeSound = null!;

    public event Action? onClosePress;

    public void Init(UpdateRequiredDialogData dialogData, IAudioController audioController)
    {
        CodeStructureUtilities.EnforceNoNullParameters(dialogData, audioController);
        ShowTitle(dialogData.title);
        (bodyMessage.Text, buttonLabel.Text) = (dialogData.body, dialogData.buttonLabel);
        closeButton.onClick += () =>
        {
            audioController.PlaySFXSound(closeSound, 1);
            onClosePress?.Invoke();
        };
    }

    public override void Cleanup() => onClosePress = null;
}

[Authored]
public sealed class UpdateRequiredDialogData : DataAsset
{
    [Authored]
    public LocalizableString title { get; private set; } = null!;

    [Authored]
    public LocalizableString body { get; private set; } = null!;

    [Authored]
    public LocalizableString buttonLabel { get; private set; } = null!;
}
