/*
 * Holds the texts of a running scheme's view.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SchemeActiveViewData : ViewDataTemplate, ISchemeStateViewData
{
    [Authored]
    private LocalizableString schemeLevelLoc = null!;

    [Authored]
    private LocalizableString perSecondLocId = null!;

    public string localPerSecond => perSecondLocId;

    /// <summary>
    /// The localized text is the format string: "Level {0}" with 3 would give "Level 3", whatever
    /// the device's culture.
    /// </summary>
    public string GetLevelText(int level) =>
        string.Format(System.Globalization.CultureInfo.InvariantCulture, schemeLevelLoc, level);
}
