using Tessaro.Engine;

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

    private LeaderboardListingDividerViewData viewData = null!;

    /// <param name="tiersMoved">Below 0 for a drop.</param>
    public void Init(LeaderboardListingDividerViewData viewData, long tiersMoved)
    {
        this.viewData = viewData;
        SetDividerLabel(tiersMoved);
        arrowLeft.Turn = arrowRight.Turn = tiersMoved < 0 ? 180 : 0;
    }

    public void SetDividerLabel(long tiersMoved) =>
        dividerLabel.Text = viewData.GetLabel(tiersMoved)?.GetLocalized() ?? dividerLabel.Text;
}
