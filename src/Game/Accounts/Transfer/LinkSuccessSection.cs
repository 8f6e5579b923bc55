using Tessaro.Engine;

namespace Vantor;

public sealed class LinkSuccessSection : PictureAndTextSection
{
    [Authored]
    private TzoButton reloadButton = null!;

    [Authored]
    private Label reloadButtonLabel = null!;

    public event Action? onReloadPress;

    public void Init(LinkSuccessDialogData dialogData)
    {
        Init(dialogData.bodyTextLocId);
        reloadButtonLabel.Text = dialogData.reloadGameLocId;
        reloadButton.onClick += () => onReloadPress?.Invoke();
    }
}
