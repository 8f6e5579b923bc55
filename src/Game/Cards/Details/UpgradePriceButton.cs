using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// The button that upgrades a card, with the price. While copies or beer are missing it has another colour, and says what is
/// missing: a click then offers that for sale.
/// </summary>
public sealed class UpgradePriceButton : Component
{
    private static readonly LocalizableString Missing = new("Shared.missing");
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

    [Authored]
    private Picture cardsIcon = null!;

    private string? captionOfPrice;
    private Action? explainRefusal;

    public void Show(VantorCurrency card, ScreenServices services)
    {
        var (shared, currencies) = (services.shared, services.currencyManager);
        var price = card.GetUpgradePrice();
        var missing = card.GetMissingRequirements(currencies).OrderBy(requirement => requirement == price).FirstOrDefault();

        priced.IsActiveSelf = (missing ?? price) is not null;
        soleLabel.Object.IsActiveSelf = !priced.IsActiveSelf;
        soleLabel.Text = card.isMaxLevel ? shared.localizedMaxExclamation : shared.localizedUpgrade;
        captionOfPrice ??= caption.Text;
        var copies = missing == price ? null : missing;
        caption.Text = copies is null ? captionOfPrice : Missing;
        if (copies is not null)
            ShowAmount(copies, copies.requiredAmount - currencies.GetCurrencyAmount(copies.requirementId), services);
        else if (price is not null)
            ShowAmount(price, price.requiredAmount, services);

        var reason =
            card.isMaxLevel ? TopLevel
            : copies is null ? WhereBeerComesFrom
            : WhereCopiesComeFrom;
        button.onDisabledClick -= explainRefusal;
        explainRefusal = () => services.Refuse(button.Object, reason);
        button.onDisabledClick += explainRefusal;
        button.animatorController = shared.GetPriceLook(canPay: missing is null);
        button.SetEnabled(services.OffersUpgrade(card));
    }

    private void ShowAmount(UpgradeRequirement requirement, double amount, ScreenServices services)
    {
        priceIcon.Picture = services.currencyManager.IsVantorCurrency(requirement.requirementId)
            ? cardsIcon
            : services.viewDataManager.OfCurrency(requirement.requirementId).sprite;
        priceLabel.Text = $"{Math.Ceiling(amount):F0}";
    }
}
