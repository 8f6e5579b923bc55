using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueHideArrowsAction : FtueInstantActionBase
{
    protected override void Do()
    {
        foreach (var arrow in Views<FtueArrowView>())
            services.viewManager.Remove(arrow);
    }
}
