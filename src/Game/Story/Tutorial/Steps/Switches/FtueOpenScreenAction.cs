using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueOpenScreenAction : FtueInstantActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override void Do() => screens.ShowScreen(screenId);
}
