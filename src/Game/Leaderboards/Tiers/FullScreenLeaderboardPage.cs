using Tessaro.Engine;

namespace Vantor;

/// <summary>A dialog that covers the leaderboard. It keeps the size of the window, and its sections scroll.</summary>
public abstract class FullScreenLeaderboardPage : GenericDialog
{
    [Authored]
    private TzoButton fullScreenCloseButton = null!;

    [Authored]
    private Sprite eventIcon = null!;

    [Authored]
    protected Label headerTitle { get; private set; } = null!;

    [Authored]
    protected CustomScroller scroller { get; private set; } = null!;

    protected LeaderboardDialogData leaderboardData { get; private set; } = null!;

    protected void Init(ScreenServices services, string title)
    {
        Init(services, spacing: 5, closeOnUnderlayPress: true);
        leaderboardData = services.viewDataManager.Get<LeaderboardDialogData>();
        (panel!.Colour, eventIcon.Picture) = (leaderboardData.mainLeaderboardBackgroundColor, leaderboardData.eventIcon);
        headerTitle.Text = title;
        fullScreenCloseButton.onClick += HandleClosePress;
        scroller.Init(services.globalUpdateManager);
    }

    protected override void FitToSections() => sectionLayout.ForceUpdateContents();
}
