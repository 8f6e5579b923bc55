using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>How long the player was away, up to the longest time that earns a bonus.</summary>
public sealed class WelcomeBackSection : GenericDialogSectionBase
{
    [Authored]
    private Label timeAwayTitle = null!;

    [Authored]
    private Label timeAwayAmountText = null!;

    [Authored]
    private SceneObject maxLabelContainer = null!;

    [Authored]
    private Label maxLabel = null!;

    private TimeSpan maxTimeAway;

    public void Init(WelcomeBackSectionData data, TimeSpan timeAway, TimeSpan maxTimeAway)
    {
        this.maxTimeAway = maxTimeAway;
        (timeAwayTitle.Text, maxLabel.Text) = (data.timeAwayTitleText, data.maxIconText);
        SetIdleValues(timeAway);
    }

    public void SetIdleValues(TimeSpan timeAway)
    {
        var isAtLimit = timeAway >= maxTimeAway;
        maxLabelContainer.IsActiveSelf = isAtLimit;
        timeAwayAmountText.Text = TimeFormatter.TimeFormat(isAtLimit ? maxTimeAway : timeAway, toMinExpression: false);
    }
}
