using Tessaro.Engine;

namespace Vantor;

/// <summary>The line-up and the credits below it. A longer text makes the section higher.</summary>
public sealed class CreditsContentsView : GenericDialogSectionBase
{
    [Authored]
    private Label creditsLabel = null!;

    public void Init(CreditsContentsViewData data)
    {
        creditsLabel.Text = data.creditsContentText;
        height += creditsLabel.PreferredHeight - creditsLabel.Transform.Size.Y; // the label stretches with the section
    }
}
