/*
 * Holds the authored divider texts for moves of one to five tiers up or down, and picks one by a
 * signed count.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class LeaderboardListingDividerViewData : ViewDataTemplate
{
    public LocalizableString down5Label = null!;
    public LocalizableString down4Label = null!;
    public LocalizableString down3Label = null!;
    public LocalizableString down2Label = null!;
    public LocalizableString down1Label = null!;
    public LocalizableString up1Label = null!;
    public LocalizableString up2Label = null!;
    public LocalizableString up3Label = null!;
    public LocalizableString up4Label = null!;
    public LocalizableString up5Label = null!;

    /// <summary>
    /// The sign chooses the array and the distance less one the index, so 1 gives up1Label and -5
    /// gives down5Label at index 4. For 0 or anything beyond five it returns null, and the caller
    /// must cope with that.
    /// </summary>
    public LocalizableString? GetLabel(long tiersMoved) =>
        tiersMoved switch
        {
            >= 1 and <= 5 => new[] { up1Label, up2Label, up3Label, up4Label, up5Label }[tiersMoved - 1],
            <= -1 and >= -5 => new[] { down1Label, down2Label, down3Label, down4Label, down5Label }[-tiersMoved - 1],
            _ => null,
        };
}
