/*
 * Shows a button at the top or bottom of a page and passes its presses on through an event. Init
 * picks the text and arrow direction for that end; whoever listens does the actual move.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Stands at an end of a page behind which the board goes on.</summary>
public sealed class LeaderboardListingButtonView : HideableView, ILeaderboardListingView
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Transform arrowLeft = null!;

    [Authored]
    private Transform arrowRight = null!;

    [Authored]
    private Label buttonLabel = null!;

    public event Action? OnMoveButtonPressed;

    /// <summary>
    /// Adds a click handler each time, so call it once per view or a single press will be reported
    /// repeatedly.
    /// </summary>
    public void Init(LeaderboardListingButtonViewData viewData, bool isTop)
    {
        button.Object.Name = isTop ? "loadTopButton" : "loadBottomButton";
        button.onClick += HandleMoveButtonPressed;
        buttonLabel.Text = isTop ? viewData.moveTopLoc : viewData.moveBottomLoc;
        // The same arrows serve both ends: unturned at the top, turned by 180 at the bottom.
        arrowLeft.Turn = arrowRight.Turn = isTop ? 0 : 180;
    }

    public void HandleMoveButtonPressed() => OnMoveButtonPressed?.Invoke();
}

[Authored]
public sealed class LeaderboardListingButtonViewData : ViewDataTemplate
{
    public LocalizableString moveTopLoc = null!;
    public LocalizableString moveBottomLoc = null!;
}
