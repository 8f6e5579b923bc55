using System.Numerics;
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

    [Authored]
    private Sprite? earlierLevels;

    /// <summary>The bar's place for the way from this level to the next.</summary>
    [Authored]
    private Transform? currentLevel;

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
        ShowEarlierLevels(powerInfo);
        progressBar.SetProgress(powerInfo.progressPercentage);
        progressLabel?.Text = powerInfo.progressDisplay;
        if (hideProgressBar)
            badge.LocalPosition = badge.LocalPosition with { X = 0 };
    }

    /// <summary>The text counts from 0. So that the bar agrees with it, the levels already reached are a part of the bar.</summary>
    private void ShowEarlierLevels(PowerInfo powerInfo)
    {
        var share =
            powerInfo.progressPercentage < 1 ? (float)(powerInfo.currentLevelPowerBase / powerInfo.nextLevelPowerTarget) : 0;
        earlierLevels?.Enabled = share > 0;
        earlierLevels?.Transform.AnchorMax = new Vector2(share, 1);
        currentLevel?.AnchorMin = new Vector2(share, 0);
    }
}

[Authored]
public sealed class PowerProgressViewData : ViewDataTemplate;
