using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What a tier is called, and its badge.</summary>
[Authored]
public sealed class LeaderboardTierAssets
{
    public string tierId = "";
    public LocalizableString tierNameLoc = null!;

    /// <summary>A roman numeral. Null for a tier without divisions.</summary>
    public LocalizableString? tierDivisionLoc;
    public Picture tierIconSprite = null!;

    public string Division => tierDivisionLoc?.GetLocalized() ?? "";

    public string TierFullName => $"{tierNameLoc} {Division}";
}
