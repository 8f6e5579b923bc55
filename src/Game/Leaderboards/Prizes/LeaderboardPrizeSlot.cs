using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The place of one prize on a page, with what lies above its tile.</summary>
public sealed class LeaderboardPrizeSlot : Component
{
    [Authored]
    private SceneObject tilePlace = null!;

    [Authored]
    private Label amountLabel = null!;

    [Authored]
    private SceneObject infoIcon = null!;

    [Authored]
    private SceneObject newTag = null!;

    [Authored]
    private Animator pop = null!;

    public void Show(EventRewardMiniCardView tile, string amount)
    {
        tile.Object.SetParent(tilePlace);
        tile.Transform.Offset = Vector2.Zero;
        tile.Show();
        (amountLabel.Text, infoIcon.IsActiveSelf, newTag.IsActiveSelf) = (amount, tile.isCard, tile.isNew);
        pop.Play("Pop");
    }
}
