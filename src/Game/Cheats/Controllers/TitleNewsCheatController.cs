using Tessaro.Engine;

namespace Vantor;

public sealed class TitleNewsCheatController : CheatController
{
    [Authored]
    private Function function;

    public enum Function
    {
        /// <summary>Forgets which news were read, so that the next start shows them again.</summary>
        ResetViewedNews = 0,
    }

    public override void DoCheat()
    {
        if (function == Function.ResetViewedNews)
            VantorPlayerPrefs.ResetTitleNewsViewed();
    }
}
