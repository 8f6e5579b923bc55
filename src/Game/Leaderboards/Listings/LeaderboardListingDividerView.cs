/*
 * Draws the divider between zones of a leaderboard, with a text and arrows that tell how many
 * tiers the places beyond it move. The view takes its text from the data class below, whose
 * GetLabel maps a signed count to one of ten labels.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The border of a zone whose places rise or drop.</summary>
public sealed class LeaderboardListingDividerView : HideableView, ILeaderboardListingView
{
    [Authored]
    private Transform arrowLeft = null!;

    [Authored]
    private Transform arrowRight = null!;

    [Authored]
    private Label dividerLabel = null!;

    /// <summary>
    /// Kept from Init so that SetDividerLabel can be called again later; calling it before Init
    /// fails.
    /// </summary>
    private LeaderboardListingDividerViewData viewData = null!;

    /// <param name="tiersMoved">Below 0 for a drop.</param>
    public void Init(LeaderboardListingDividerViewData viewData, long tiersMoved)
    {
        this.viewData = viewData;
        SetDividerLabel(tiersMoved);
        // Only a drop turns the arrows; 0 is treated like a rise.
        arrowLeft.Turn = arrowRight.Turn = tiersMoved < 0 ? 180 : 0;
    }

    /// <summary>
    /// A count without a label, such as 0 or 6, leaves the present text standing.
    /// </summary>
    public void SetDividerLabel(long tiersMoved) =>
        dividerLabel.Text = viewData.GetLabel(tiersMoved)?.GetLocalized() ?? dividerLabel.Text;
}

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
    /// Each array runs from one tier to five, so the index is the distance less one: 3 reads index
    /// 2, up3Label, and -2 reads index 1, down2Label. Counts beyond five either way, and 0, give
    /// null. The array order matters, not the order of the fields.
    /// </summary>
    public LocalizableString? GetLabel(long tiersMoved) =>
        tiersMoved switch
        {
            >= 1 and <= 5 => new[] { up1Label, up2Label, up3Label, up4Label, up5Label }[tiersMoved - 1],
            <= -1 and >= -5 => new[] { down1Label, down2Label, down3Label, down4Label, down5Label }[-tiersMoved - 1],
            _ => null,
        };
}
