using Tessaro.Engine;

namespace Vantor;

/// <summary>The place of one of an offer's rewards: its card and its amount. It is hidden until it gets a card.</summary>
public sealed class CurrencyItemViewReferences : Component
{
    [Authored]
    private SceneObject amount = null!;

    /// <summary>Too small for a card's rarity, kind and copies.</summary>
    [Authored]
    private bool isSmall;

    public Transform itemTransform => Transform;

    [Authored]
    public Transform itemCard { get; private set; } = null!;

    [Authored]
    public Label itemText { get; private set; } = null!;

    /// <param name="set">Takes the card's pictures and texts.</param>
    public void Show(BundleRewardItem item, LayerableComponentSet set, Lifetime lifetime, ScreenServices services)
    {
        ShowCard(item.rewardId, set, lifetime, services);
        itemText.Text = item.AmountText(services);
    }

    /// <summary>For an owner that writes it elsewhere.</summary>
    public void HideAmount() => amount.IsActiveSelf = false;

    /// <param name="set">Takes the card's pictures and texts.</param>
    public void ShowCard(string rewardId, LayerableComponentSet set, Lifetime lifetime, ScreenServices services)
    {
        Object.IsActiveSelf = true;
        var tile = lifetime.AddRewardCard(services, rewardId, itemCard);
        if (isSmall)
            tile.ShowNameOnly();
        tile.FlattenOntoLayerable(set);
    }
}
