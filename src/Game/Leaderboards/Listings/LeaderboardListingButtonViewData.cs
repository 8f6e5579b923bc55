/*
 * Holds the authored texts of the move buttons, one for each end.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class LeaderboardListingButtonViewData : ViewDataTemplate
{
    public LocalizableString moveTopLoc = null!;
    public LocalizableString moveBottomLoc = null!;
}
