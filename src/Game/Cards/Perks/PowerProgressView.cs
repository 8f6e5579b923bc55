using Tessaro.Engine;

namespace Vantor;

/// <summary>The sign of a power with its level and, where the view has a bar, the way to the next level.</summary>
public sealed class PowerProgressView : ViewTemplate
{
    [Authored]
    private Transform badge = null!;

    [Authored]
    private Sprite typeIcon = null!;

    [Authored]
    private Label levelLabel = null!;

    [Authored]
    private ProgressBar? progressBar;

    [Authored]
    private Label? progressLabel;

    /// <summary>1 for a sign that stands for the next level.</summary>
    [Authored]
    private int additionalLevels;

    public void Init(string modifierCategoryId, PowerInfo powerInfo, ScreenServices services, bool hideProgressBar = false)
    {
        typeIcon.Picture = services.viewDataManager.OfBonus(modifierCategoryId).powerModifierIcon;
        levelLabel.Text = $"{powerInfo.level + additionalLevels}";
        if (progressBar is null)
            return;

        progressBar.Object.IsActiveSelf = !hideProgressBar;
        progressBar.SetProgress(powerInfo.progressPercentage);
        progressLabel?.Text = powerInfo.progressDisplay;
        if (hideProgressBar)
            badge.LocalPosition = badge.LocalPosition with { X = 0 };
    }
}

[Authored]
public sealed class PowerProgressViewData : ViewDataTemplate;
