using Tessaro.Engine;

namespace Vantor;

/// <summary>One slot of a crate: what it can hold, and its smallest and largest amount.</summary>
public sealed class GachaSlotView : ViewTemplate
{
    [Authored]
    private Label rarityLabel = null!;

    [Authored]
    private Label amountLabel = null!;

    [Authored]
    private Sprite entitySprite = null!;

    public void InitAsCardReward(RarityViewData slotViewData, RarityCurrencyRewardData currency)
    {
        entitySprite.Picture = slotViewData.panelBGSprite;
        (rarityLabel.Text, rarityLabel.Colour) = (slotViewData.rarityNameLocId, slotViewData.rarityBgColor);
        amountLabel.Text = Range(currency.min, currency.max);
    }

    public void InitAsCurrencyReward(CurrencyViewData currencyViewData, CurrencyRewardData rewardData)
    {
        rarityLabel.Object.IsActiveSelf = false;
        entitySprite.Picture = currencyViewData.sprite;
        entitySprite.Transform.Size = new(entitySprite.Transform.Size.X);
        amountLabel.Text = Range(rewardData.min, rewardData.max);
    }

    private static string Range(double min, double max) => min == max ? $"{max}" : $"{min}-{max}";
}

[Authored]
public sealed class GachaSlotViewData : ViewDataTemplate;
