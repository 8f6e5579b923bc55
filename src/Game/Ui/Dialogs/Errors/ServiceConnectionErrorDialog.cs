/*
 * Builds a dialog from a title and one section that holds the message and a continue button. A
 * click travels from the button through the section's onContinuePress to Continue, while Escape
 * reaches Continue directly from OnUpdate. Continue then raises onContinuePressed, whose
 * subscriber decides what follows.
 */
using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Tells the player that the outside service they wanted to sign in to doesn't answer.</summary>
public sealed class ServiceConnectionErrorDialog : GenericDialog
{
    /// <summary>Raised once: Escape still arrives while the dialog closes, and would repeat what follows.</summary>
    public event Action? onContinuePressed;

    public void Init(
        ViewDataManager viewDataManager,
        IViewManager viewManager,
        IAudioController audioController,
        string serviceName
    )
    {
        // Must come first, because adding a section needs the managers and the layout spacing set
        // here.
        Init(viewDataManager, viewManager, audioController, spacing: 20, closeOnUnderlayPress: false);

        var data = viewDataManager.Get<ServiceConnectionErrorDialogData>();
        AddSpacer(10);
        AddTitle(data.localizedTitle, hasCloseButton: false, data.titleColor);
        AddSpacer(10);
        var section = AddSection<ServiceConnectionErrorSection>();
        section.Init(data, serviceName);
        // Subscribed before Continue, so the sound starts before the dialog's subscriber acts.
        // Escape bypasses the section and this sound.
        section.onContinuePress += () => audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        section.onContinuePress += Continue;
        AddSpacer(20);
        // Must come last, as it collects the layers of the sections added so far and fits the
        // panel to them. Here five sections make four gaps of 20, which with 40 of spacers adds
        // 120 to the title and message.
        FinalizeSections();
    }

    public override void Cleanup()
    {
        base.Cleanup();
        onContinuePressed = null;
    }

    protected override void OnUpdate()
    {
        if (Stage.Get<Input>().WentDown(Key.Escape))
            Continue();
    }

    /// <summary>
    /// Empties the event before calling the handler, so a second press, even one made from within
    /// the handler, finds null and does nothing.
    /// </summary>
    private void Continue()
    {
        (var goOn, onContinuePressed) = (onContinuePressed, null);
        goOn?.Invoke();
    }
}

[Authored]
public sealed class ServiceConnectionErrorDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;

    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;

    /// <summary>{0} is the name of the service.</summary>
    [Authored]
    public LocalizableString bodyTextLocId { get; private set; } = null!;

    [Authored("continueLocId")]
    public LocalizableString localizedContinue { get; private set; } = null!;
}

public sealed class ServiceConnectionErrorSection : GenericDialogSectionBase
{
    [Authored]
    private Label bodyTextLabel = null!;

    [Authored]
    private TzoButton continueButton = null!;

    [Authored]
    private Label continueButtonLabel = null!;

    public event Action? onContinuePress;

    public void Init(ServiceConnectionErrorDialogData dialogData, string serviceName)
    {
        bodyTextLabel.Text = dialogData.bodyTextLocId.FormatLocalized(serviceName);
        continueButtonLabel.Text = dialogData.localizedContinue;
        continueButton.onClick += HandleContinuePress;
    }

    /// <summary>
    /// Removes the handler that Init added to the button.
    /// </summary>
    public override void Cleanup() => continueButton.onClick -= HandleContinuePress;

    private void HandleContinuePress() => onContinuePress?.Invoke();
}

[Authored]
public sealed class ServiceConnectionErrorSectionData : ViewDataTemplate;
