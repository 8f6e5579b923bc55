using Tessaro.Engine;

namespace Vantor;

public sealed class CustomerBreakpointGachaNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Label textlabel = null!;

    public void UpdateLabel(string text) => textlabel.Text = text;
}
