using Tessaro.Engine;

namespace Vantor;

/// <summary>A picture with a few words below it.</summary>
public abstract class PictureAndTextSection : GenericDialogSectionBase
{
    [Authored]
    private Label textBody = null!;

    public void Init(string text) => textBody.Text = text;
}
