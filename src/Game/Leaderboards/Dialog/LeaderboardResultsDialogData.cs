/*
 * Supplies a results dialog with its title and colours. The authored values are filled in from
 * outside, since the setters are private, and a colour that gets none stays white.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class LeaderboardResultsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString titleLoc = null!;

    [Authored("mainLeaderboardBackgroundColor")]
    public Colour RmainLeaderboardBackgroundColor { get; private set; } = Colour.White;

    [Authored("mainTopBottomOverlayColor")]
    public Colour RmainTopBottomOverlayColor { get; private set; } = Colour.White;

    [Authored("headerSelectedColor")]
    public Colour RheaderSelectedColor { get; private set; } = Colour.White;

    [Authored("headerDeselectedColor")]
    public Colour RheaderDeselectedColor { get; private set; } = Colour.White;

    [Authored("listingBackgroundColor")]
    public Colour RlistingBackgroundColor { get; private set; } = Colour.White;

    /// <summary>
    /// Turns the localizable text into a plain string at each read rather than keeping a copy.
    /// </summary>
    public string localizedTitle => titleLoc;
}
