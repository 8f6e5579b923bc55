/*
 * Asks for confirmation before the game quits, and keeps the dialog, its authored data and its
 * content section together. QuitDialog.Init fetches the data, adds the title and gives the section
 * its texts and two callbacks. The section only fills labels and connects buttons; the dialog
 * decides what a press does.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Asks whether the player really wants to leave the game.</summary>
public sealed class QuitDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        // Calls the base class's overload and not itself, since the named arguments fit only that
        // one.
        Init(services, spacing: 5, closeOnUnderlayPress: true);

        var data = services.viewDataManager.Get<QuitDialogData>();
        AddTitle(data.titleLocId, hasCloseButton: false, data.titleColor);
        // Texts and callbacks both go red before green. Swapping two of the same kind would still
        // compile, but would put the wrong words or action on a button.
        AddSection<QuitDialogContentSection>()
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

[Authored]
public sealed class QuitDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLocId = null!;
    public Colour titleColor = Colour.White;
    public LocalizableString promptTextLocId = null!;
    public LocalizableString greenButtonLabelTextLocId = null!;
    public LocalizableString redButtonLabelTextLocId = null!;
}

/// <summary>The picture, the question and the two buttons of the <see cref="QuitDialog"/>.</summary>
public sealed class QuitDialogContentSection : GenericDialogSectionBase
{
    [Authored]
    private Label promptLabel = null!;

    [Authored]
    private TzoButton redButton = null!;

    [Authored]
    private Label redButtonLabel = null!;

    [Authored]
    private TzoButton greenButton = null!;

    [Authored]
    private Label greenButtonLabel = null!;

    /// <summary>
    /// Meant for one call per section: the handlers are added, so after a second call one press
    /// would run them twice.
    /// </summary>
    public void Init(
        string promptText,
        string redButtonTitle,
        string greenButtonTitle,
        Action redButtonPressed,
        Action greenButtonPressed
    )
    {
        promptLabel.Text = promptText;
        redButtonLabel.Text = redButtonTitle;
        greenButtonLabel.Text = greenButtonTitle;

        // The buttons are destroyed with this section, so nothing has to unsubscribe.
        redButton.onClick += redButtonPressed;
        greenButton.onClick += greenButtonPressed;
    }
}

[Authored]
public sealed class QuitDialogContentSectionData : ViewDataTemplate;
