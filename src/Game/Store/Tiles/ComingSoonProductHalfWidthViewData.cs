/*
 * Holds the authored texts of a coming-soon tile and exposes them for its view to read.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class ComingSoonProductHalfWidthViewData : ProductViewData
{
    public LocalizableString comingSoonLocId = null!;

    /// <summary>{0} is the season that has to be finished.</summary>
    public LocalizableString comingSoonRequiredEpisodeLocId = null!;
    public LocalizableString notAvailableLocId = null!;
    public LocalizableString questionMarkLocId = null!;

    public string localizedComingSoonLabel => comingSoonLocId;

    /// <summary>
    /// Stays a LocalizableString, unlike the other three, because the view calls FormatLocalized on
    /// it to put the season in.
    /// </summary>
    public LocalizableString localizedComingSoonRequiredEpisodeLabel => comingSoonRequiredEpisodeLocId;

    public string localizedNotAvailableLabel => notAvailableLocId;

    public string localizedQuestionMarkLabel => questionMarkLocId;
}
