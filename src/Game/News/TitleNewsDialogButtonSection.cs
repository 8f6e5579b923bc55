using Tessaro.Engine;

namespace Vantor;

/// <summary>The button below an item that has a link.</summary>
public sealed class TitleNewsDialogButtonSection : GenericDialogSectionBase
{
    [Authored]
    private TzoButton linkButton = null!;

    [Authored]
    private Label linkButtonLabel = null!;

    /// <summary>With the link's address, and the index of its item.</summary>
    public event Action<Uri, int>? onLinkButtonPressed;

    /// <param name="label">Empty keeps the authored one.</param>
    public void Init(string label, Uri url, int newsIndex)
    {
        if (label.Length > 0)
            linkButtonLabel.Text = label;
        linkButton.onClick += () => onLinkButtonPressed?.Invoke(url, newsIndex);
    }
}
