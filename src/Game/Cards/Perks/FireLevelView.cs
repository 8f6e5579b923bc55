using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The least that falls out of the fire at one level of its power.</summary>
public sealed class FireLevelView : Component
{
    [Authored]
    private LocalizableString levelLocId = null!;

    [Authored]
    private Label levelLabel = null!;

    [Authored]
    private Label cardsLabel = null!;

    [Authored]
    private Label eggsLabel = null!;

    /// <param name="rewardIds">The eggs first, then the cards.</param>
    public void Init(int level, string[] rewardIds, ScreenServices services)
    {
        var least = Array.ConvertAll(rewardIds, id => services.dataManager.GetData<IRangeRewardData>(id).min);
        levelLabel.Text = levelLocId.FormatLocalized(level);
        eggsLabel.Text = $"{least.FirstOrDefault()}";
        cardsLabel.Text = $"x{least.Skip(1).Sum()}";
    }
}
