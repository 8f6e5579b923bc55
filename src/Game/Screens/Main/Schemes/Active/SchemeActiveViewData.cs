using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SchemeActiveViewData : ViewDataTemplate, ISchemeStateViewData
{
    [Authored] private LocalizableString _schemeLevelLoc = null!;
    [Authored] private LocalizableString _perSecondLocId = null!;

    public string localPerSecond => _perSecondLocId;

    public string GetLevelText(int level) => string.Format(System.Globalization.CultureInfo.InvariantCulture, _schemeLevelLoc, level);
}
