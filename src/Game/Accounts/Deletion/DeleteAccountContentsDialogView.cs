/*
 * Unlocks the delete button and shows the checkmark just while the field holds the confirmation
 * word. Init wires the buttons to the dialog's handlers and has CheckDeleteInput run at each
 * change.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The field for the word, and the two buttons.</summary>
public sealed class DeleteAccountContentsDialogView : GenericDialogSectionBase
{
    private const string ConfirmationWord = "DELETE";

    [Authored]
    private TzoButton deleteAccountButton = null!;

    [Authored]
    private TzoButton notNowButton = null!;

    [Authored]
    private InputField inputField = null!;

    [Authored]
    private SceneObject checkmark = null!;

    public void Init(Action onDeleteAccountPressed, Action onClosePressed)
    {
        deleteAccountButton.onClick += onDeleteAccountPressed;
        notNowButton.onClick += onClosePressed;
        inputField.Changed += _ => CheckDeleteInput();
        // Sets the first state, for which no Changed is raised.
        CheckDeleteInput();
    }

    public void CheckDeleteInput()
    {
        // An exact comparison: "Delete" leaves the button locked.
        checkmark.IsActiveSelf = inputField.Text == ConfirmationWord;
        deleteAccountButton.SetEnabled(checkmark.IsActiveSelf);
    }
}
