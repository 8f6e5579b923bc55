using Tessaro.Engine;

namespace Vantor;

/// <summary>A mini card with its level, or with the arrow while it can be upgraded.</summary>
public sealed class MiniCardWithLevel : Component
{
    [Authored]
    private MiniCardView miniCard = null!;

    [Authored]
    private SceneObject levelPanel = null!;

    [Authored]
    private Label levelLabel = null!;

    [Authored]
    private UpgradeAttractView upgradeAttract = null!;

    public void Show(VantorCurrency card, ScreenServices services)
    {
        miniCard.Init(card, services);
        if (card.isUnlocked)
            miniCard.Enable();
        else
            miniCard.Disable();

        upgradeAttract.ShowFor(card);
        levelPanel.IsActiveSelf = card.isUnlocked && upgradeAttract.isHidden;
        levelLabel.Text = $"{card.shownLevel}";
    }
}
