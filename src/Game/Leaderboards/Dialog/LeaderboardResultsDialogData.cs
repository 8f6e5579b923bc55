using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class LeaderboardResultsDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLoc = null!;
    public Colour mainLeaderboardBackgroundColor = Colour.White;
    public Colour headerSelectedColor = Colour.White;
    public Colour headerDeselectedColor = Colour.White;
    public Colour listingBackgroundColor = Colour.White;
}
