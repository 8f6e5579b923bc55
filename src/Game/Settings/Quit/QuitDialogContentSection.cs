using Tessaro.Engine;

namespace Vantor;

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
