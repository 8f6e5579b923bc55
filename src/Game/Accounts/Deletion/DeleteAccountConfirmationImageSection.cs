/*
 * Shows the closing text and passes clicks on its button to whoever subscribed to
 * onOkButtonPressed, even after Init.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class DeleteAccountConfirmationImageSection : PictureAndTextSection
{
    [Authored]
    private TzoButton xButton = null!;

    public event Action? onOkButtonPressed;

    public void Init(DeleteAccountConfirmationImageSectionData data)
    {
        Init(data.bodyText);
        xButton.onClick += () => onOkButtonPressed?.Invoke();
    }
}
