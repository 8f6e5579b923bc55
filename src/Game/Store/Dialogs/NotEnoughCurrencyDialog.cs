using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// Lists what a card's upgrade lacks, and sells all of it for eggs. A card of the gang is then upgraded at once, while a scheme's
/// card asks first.
/// </summary>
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
        Init(services, spacing: 5, closeOnUnderlayPress: true);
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
        AddSection<NotEnoughCurrencyUpgradeSection>().Init(card, services);
        AddGap(data.upgradeMissingSpacerHeight);
        AddSection<NotEnoughCurrencyMissingSection>().Init(card, shortfall.GetAmounts(), services);
        AddGap(data.missingBuyButtonSpacerHeight);
        var price = AddSection<NotEnoughCurrencyButtonSection>();
        var labels = services.viewDataManager.Get<NotEnoughCurrencyButtonSectionData>();
        price.Init(
            card.currencyType is VantorCurrencyType.Scheme ? labels.buyButtonLocId : labels.upgradeButtonLocId,
            HandleBuyPress
        );
        price.priceTag.Show(NumberFormatter.FormatDouble(shortfall.Price), services.viewDataManager.OfCurrency(payingCurrencyId));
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

[Authored]
public sealed class NotEnoughCurrencyDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>The currency that pays.</summary>
    public string outputCurrencyId = null!;
    public Colour titleColor = Colour.White;
    public float topSpacerHeight;
    public float titleUpgradeSpacerHeight;
    public float upgradeMissingSpacerHeight;
    public float missingBuyButtonSpacerHeight;
    public float bottomSpacerHeight;

    [Authored("titleLabelLocId")]
    public LocalizableString localizedTitleLabel { get; private set; } = null!;
}

/// <summary>The card, its level and the next one.</summary>
public sealed class NotEnoughCurrencyUpgradeSection : GenericDialogSectionBase
{
    [Authored]
    private MiniCardView miniCard = null!;

    [Authored]
    private Label currentLevel = null!;

    [Authored]
    private Label nextLevel = null!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        var level = services.viewDataManager.Get<NotEnoughCurrencyUpgradeSectionData>().currencyLevelLocId;
        this.AdoptNestedViews(_layerableElements, _layerableText);
        miniCard.Init(card, services);
        miniCard.DisableInput();
        (currentLevel.Text, nextLevel.Text) = (
            level.FormatLocalized(card.shownLevel),
            level.FormatLocalized(card.shownLevel + 1)
        );
    }
}

[Authored]
public sealed class NotEnoughCurrencyUpgradeSectionData : ViewDataTemplate
{
    public LocalizableString currencyLevelLocId = null!;
}

public sealed class NotEnoughCurrencyMissingSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleText = null!;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    /// <summary>What the upgrade takes once nothing is missing any more.</summary>
    [Authored]
    private Label upgradeCost = null!;

    public void Init(VantorCurrency card, IEnumerable<SerializableCurrencyAmount> missing, ScreenServices services)
    {
        var texts = services.viewDataManager.Get<NotEnoughCurrencyMissingSectionData>();
        titleText.Text = texts.sectionTitleLocId;
        var price = card.GetUpgradePrice();
        upgradeCost.Object.IsActiveSelf = price is not null;
        if (price is not null)
        {
            upgradeCost.Icons = [services.viewDataManager.OfCurrency(price.requirementId).sprite!];
            upgradeCost.Text = texts.upgradeCostLocId.FormatLocalized(price.requiredAmount);
        }

        var data = services.viewDataManager.Get<NotEnoughCurrencyMissingSectionItemData>();
        foreach (var entry in missing)
        {
            var item = lifetime.AddView<NotEnoughCurrencyMissingSectionItem>(services.viewManager, data, layoutGroup.Transform);
            item.Init(entry.currencyId, entry.amount, services);
            _layerableText.Add(item.layerableElements); // above this section's panel
            _layerableText.Add(item.layerableText);
        }

        layoutGroup.ForceUpdateContents();
    }
}

[Authored]
public sealed class NotEnoughCurrencyMissingSectionData : ViewDataTemplate
{
    public LocalizableString sectionTitleLocId = null!;
    public LocalizableString upgradeCostLocId = null!;
}

[Authored]
public sealed class NotEnoughCurrencyMissingSectionItemData : ViewDataTemplate;

/// <summary>One missing thing. It is as wide as its text, so that the row can be centred.</summary>
public sealed class NotEnoughCurrencyMissingSectionItem : ViewTemplate
{
    [Authored]
    private Sprite icon = null!;

    [Authored]
    private MiniCardView miniCard = null!;

    [Authored]
    private Label amountText = null!;

    public void Init(string currencyId, double amount, ScreenServices services)
    {
        this.AdoptNestedViews(_layerableElements, _layerableText);
        var card = services.currencyManager.FindCard(currencyId);
        (miniCard.Object.IsActiveSelf, icon.Object.IsActiveSelf) = (card is not null, card is null);
        if (card is not null)
            miniCard.Init(card, services);
        else
            icon.Picture = services.viewDataManager.OfCurrency(currencyId).sprite;
        miniCard.DisableInput();

        amountText.Text = $"x{NumberFormatter.FormatDouble(amount)}";
        var element = Object.GetOrAdd<LayoutElement>();
        element.Minimum = element.Minimum with { X = element.Minimum.X - amountText.Transform.Size.X + amountText.RenderedWidth };
    }
}

public sealed class NotEnoughCurrencyButtonSection : PriceButtonSection;

[Authored]
public sealed class NotEnoughCurrencyButtonSectionData : ViewDataTemplate
{
    public LocalizableString buyButtonLocId = null!;

    /// <summary>For a purchase that also upgrades the card.</summary>
    public LocalizableString upgradeButtonLocId = null!;
}
