using Tessaro.Engine;

namespace Vantor;

/// <summary>The border of a zone whose places rise or drop.</summary>
public sealed class LeaderboardListingDividerView : LeaderboardListingBase
{
    [Authored]
    private Transform arrowLeft = null!;

    [Authored]
    private Transform arrowRight = null!;

    [Authored]
    private Label dividerLabel = null!;

    /// <param name="tiersMoved">Below 0 for a drop.</param>
    public void Init(LeaderboardListingDividerViewData viewData, long tiersMoved)
    {
        dividerLabel.Text = viewData.GetLabel(tiersMoved)?.GetLocalized() ?? dividerLabel.Text;
        arrowLeft.Turn = arrowRight.Turn = tiersMoved < 0 ? 180 : 0;
    }
}
