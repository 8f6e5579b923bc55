/*
 * Offers one pack of a currency. ChooseProduct picks the pack from the records, and Init stacks
 * gaps, title, pack and price button from top to bottom before FinalizeSections. A press only
 * raises onBuyPress, and the listener decides what follows. The price is shown at once and again
 * when the purchase manager reports that the store has opened. The data classes supply the texts
 * and gap heights.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows a pack of eggs to a player who has too few. Its button leads to the store and buys nothing yet.</summary>
public sealed class BuyCurrencyDialog : GenericDialog
{
    /// <summary>With the product's id.</summary>
    public event Action<string>? onBuyPress;

    /// <summary>The smallest pack that is enough, or else the last one; null if the currency isn't sold for money.</summary>
    public static PremiumProductData? ChooseProduct(IDataManager records, string currencyId, double requiredAmount)
    {
        // Lists the active packs of this currency, last record first. A reward of another kind
        // becomes null in the cast and drops out. A pack that pays a range counts with its
        // minimum, the amount that it is sure to reach.
        var packs = (
            from product in Enumerable.Reverse(records.GetAllData<IProductData>()).OfType<PremiumProductData>()
            where product.isActive
            let reward = records.GetData<IRewardData>(product.rewardId) as CurrencyRewardData
            where reward?.currencyId == currencyId
            select (Product: product, Amount: reward.min)
        ).ToList();
        // With packs of 100, 500 and 2000 in the records, a need of 300 leaves 500 and 2000, and
        // 500 comes first. A need of 5000 leaves none, so Concat supplies the reversed list and
        // 2000 is taken. Without any packs the default tuple gives a null product.
        return packs
            .Where(pack => pack.Amount >= requiredAmount)
            .OrderBy(pack => pack.Amount)
            .Concat(packs)
            .FirstOrDefault()
            .Product;
    }

    public void Init(PremiumProductData product, ScreenServices services)
    {
        Init(services, spacing: 5, closeOnUnderlayPress: true);
        var data = services.viewDataManager.Get<BuyCurrencyDialogData>();
        var label = services.viewDataManager.Get<BuyCurrencyButtonSectionData>().buyButtonLocId;
        AddGap(data.topSpacerHeight);
        AddTitle(data.localizedTitle, hasCloseButton: true);
        AddGap(data.titleInfoSpacerHeight);
        AddSection<BuyCurrencyInfoSection>().Init(product, services);
        AddGap(data.infoBuyButtonSpacerHeight);
        var price = AddSection<BuyCurrencyButtonSection>();
        price.Init(label, () => onBuyPress?.Invoke(product.id));
        AddGap(data.bottomSpacerHeight);
        FinalizeSections();

        ShowPrice();
        // Subscribes before the retry below, so that a store which opens at once is not missed.
        // The subscription is tied to the dialog's lifetime.
        lifetime.Follow(services.purchaseManager, nameof(IPurchaseManager.onStoreOpened), ShowPrice);
        services.purchaseManager.RetryOpeningStore();

        void ShowPrice() => price.priceTag.Show(product, services);
    }
}

[Authored]
public sealed class BuyCurrencyDialogData : ViewDataTemplate, IDialogViewData
{
    public float topSpacerHeight;
    public float titleInfoSpacerHeight;
    public float infoBuyButtonSpacerHeight;
    public float bottomSpacerHeight;

    /// <summary>
    /// The attribute names titleLabelLocId as the authored key, which differs from the property's
    /// name.
    /// </summary>
    [Authored("titleLabelLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}

[Authored]
public sealed class BuyCurrencyButtonSectionData : ViewDataTemplate
{
    public LocalizableString buyButtonLocId = null!;
}

public sealed class BuyCurrencyButtonSection : PriceButtonSection;

public sealed class BuyCurrencyInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleText = null!;

    [Authored]
    private Sprite icon = null!;

    public void Init(IProductData productData, ScreenServices services)
    {
        // A product without view data gets an empty name and no picture.
        var product = services.viewDataManager.OfProduct(productData.id);
        (titleText.Text, icon.Picture) = (product?.localizedName ?? "", product?.productIcon);
    }
}

[Authored]
public sealed class BuyCurrencyInfoSectionData : ViewDataTemplate;
