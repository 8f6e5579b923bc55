/*
 * Carries three localized texts as authored data, without logic; they are null until filled from
 * outside.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SeasonBarViewData : ViewDataTemplate
{
    public LocalizableString episodeCounterLoc = null!;
    public LocalizableString goalProgressLoc = null!;
    public LocalizableString localizedGoalsComplete = null!;
}
