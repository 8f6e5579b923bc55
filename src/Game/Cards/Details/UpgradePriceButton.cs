using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// The button that upgrades a card, with the price in beer. While copies or beer are missing it has another colour, and a click
/// offers them for sale.
/// </summary>
public sealed class UpgradePriceButton : Component
{
    private static readonly LocalizableString TopLevel = new("Cards.topLevel");
    private static readonly LocalizableString WhereCopiesComeFrom = new("Goal.CollectCurrenciesOfRarityGoal.hint");
    private static readonly LocalizableString WhereBeerComesFrom = new("Cards.missing.beer");

    [Authored]
    public TzoButton button { get; private set; } = null!;

    [Authored]
    private Label caption = null!;

    [Authored]
    private Sprite priceIcon = null!;

    [Authored]
    private Label priceLabel = null!;

    /// <summary>Takes the place of caption and price where there is no price.</summary>
    [Authored]
    private Label soleLabel = null!;

    [Authored]
    private SceneObject priced = null!;

    /// <summary>Writes 1275 as "1.27 K".</summary>
    [Authored]
    private bool shortensPrice;

    /// <summary>Names no price that can neither be paid nor be made up for in the store.</summary>
    [Authored]
    private bool pricesOffersOnly;

    private Action? explainRefusal;

    public void Show(VantorCurrency card, ScreenServices services)
    {
        var (shared, price) = (services.shared, card.GetUpgradePrice());
        var missing = card.GetMissingRequirements(services.currencyManager);
        var isOffered = services.OffersUpgrade(card);

        priced.IsActiveSelf = price is not null && (isOffered || !pricesOffersOnly);
        soleLabel.Object.IsActiveSelf = !priced.IsActiveSelf;
        soleLabel.Text = card.isMaxLevel ? shared.localizedMaxExclamation : caption.Text;
        if (price is not null)
        {
            priceIcon.Picture = services.viewDataManager.OfCurrency(price.requirementId).sprite;
            priceLabel.Text = shortensPrice
                ? NumberFormatter.FormatDouble(price.requiredAmount)
                : $"{Math.Ceiling(price.requiredAmount):F0}";
            priceIcon.Transform.PlaceBeside(priceLabel, -0.6f * priceIcon.Transform.Size.X);
        }

        var reason =
            card.isMaxLevel ? TopLevel
            : missing.Any(requirement => requirement != price) ? WhereCopiesComeFrom
            : WhereBeerComesFrom;
        button.onDisabledClick -= explainRefusal;
        explainRefusal = () => services.Refuse(button.Object, reason);
        button.onDisabledClick += explainRefusal;
        button.animatorController = shared.GetPriceLook(canPay: missing.Length == 0);
        button.SetEnabled(isOffered);
    }
}
