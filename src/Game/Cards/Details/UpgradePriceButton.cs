using Tessaro.Engine;

namespace Vantor;

/// <summary>The button that upgrades a card, with the price beside the copies.</summary>
public sealed class UpgradePriceButton : Component
{
    [Authored]
    public TzoButton button { get; private set; } = null!;

    [Authored]
    private Sprite priceIcon = null!;

    [Authored]
    private Label priceLabel = null!;

    /// <summary>Takes the place of caption and price where there is no price.</summary>
    [Authored]
    private Label soleLabel = null!;

    [Authored]
    private SceneObject priced = null!;

    public void Show(VantorCurrency card, ScreenServices services)
    {
        var shared = services.shared;
        var price = card.GetLevelUpgradeData(card.currentLevel)
            ?.upgradeRequirements.FirstOrDefault(requirement =>
                !services.currencyManager.IsVantorCurrency(requirement.requirementId)
            );

        priced.IsActiveSelf = price is not null;
        soleLabel.Object.IsActiveSelf = price is null;
        soleLabel.Text = card.isMaxLevel ? shared.localizedMaxExclamation : shared.localizedUpgrade;
        if (price is not null)
            ShowPrice(price, services.viewDataManager);

        button.SetEnabled(services.OffersUpgrade(card));
    }

    private void ShowPrice(UpgradeRequirement price, ViewDataManager viewData)
    {
        priceIcon.Picture = viewData
            .GetOrCreate<CurrencyViewData, IVantorStaticData>(price.requirementId, overrideInEvent: true)
            .sprite;
        priceLabel.Text = $"{Math.Ceiling(price.requiredAmount):F0}";
    }
}
