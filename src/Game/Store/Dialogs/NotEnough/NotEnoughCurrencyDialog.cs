using Tessaro.Core;

namespace Vantor;

/// <summary>Lists what a card's upgrade lacks, and sells all of it for eggs.</summary>
public sealed class NotEnoughCurrencyDialog : GenericDialog
{
    private VantorCurrency card = null!;
    private string payingCurrencyId = "";
    private Shortfall shortfall = null!;

    /// <summary>What was missing has been bought.</summary>
    public event Action? onBuyPress;

    /// <summary>The player has too few eggs, and wants to see this product.</summary>
    public event Action<string>? onGotoStore;

    private IExchangeRateCollection Rates => services.screenController.content.exchangeRateCollection!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        Init(services, spacing: 5, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<NotEnoughCurrencyDialogData>();
        (this.card, payingCurrencyId) = (card, data.outputCurrencyId);
        shortfall = new Shortfall(
            card.GetMissingRequirements(services.currencyManager),
            payingCurrencyId,
            Rates,
            services.currencyManager
        );

        AddGap(data.topSpacerHeight);
        AddTitle(data.localizedTitleLabel, hasCloseButton: true, data.titleColor);
        AddGap(data.titleUpgradeSpacerHeight);
        AddSection<NotEnoughCurrencyUpgradeSection, NotEnoughCurrencyUpgradeSectionData>().Init(card, services);
        AddGap(data.upgradeMissingSpacerHeight);
        AddSection<NotEnoughCurrencyMissingSection, NotEnoughCurrencyMissingSectionData>().Init(shortfall.GetAmounts(), services);
        AddGap(data.missingBuyButtonSpacerHeight);
        AddSection<NotEnoughCurrencyButtonSection, NotEnoughCurrencyButtonSectionData>()
            .Init(
                services.viewDataManager.Get<NotEnoughCurrencyButtonSectionData>().buyButtonLocId,
                NumberFormatter.FormatDouble(shortfall.Price),
                services.viewDataManager.OfCurrency(payingCurrencyId),
                HandleBuyPress
            );
        AddGap(data.bottomSpacerHeight);
        FinalizeSections();
    }

    private void HandleBuyPress()
    {
        if (!services.currencyManager.HasCurrencyAmount(payingCurrencyId, shortfall.Price))
        {
            services.ShowBuyCurrency(payingCurrencyId, shortfall.Price, productId => onGotoStore?.Invoke(productId));
            return;
        }

        services.actionManager.QueueAction(
            new BuyMissingCurrencyAction(
                shortfall.GetAmounts(),
                UpgradeAction.ACTION_ID,
                card.upgradeableId,
                payingCurrencyId,
                Rates,
                services.currencyManager,
                services.timerService
            )
        );
        onBuyPress?.Invoke();
    }
}
