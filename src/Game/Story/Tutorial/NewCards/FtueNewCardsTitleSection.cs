using Tessaro.Engine;

namespace Vantor;

public sealed class FtueNewCardsTitleSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleLabel = null!;

    public void Init(string title) => titleLabel.Text = title;
}
