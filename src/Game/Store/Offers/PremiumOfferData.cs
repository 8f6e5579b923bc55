namespace Vantor;

// Its table has other names for the inherited texts, so no reader of the table can be generated.
[DataProviderGenerator(
    "PremiumOffers",
    automap: true,
    inheritanceExclusions: [nameof(isFeatured), nameof(currencyId)],
    mode: GeneratorMode.CSV
)]
public sealed class PremiumOfferData : BaseOfferData
{
    public PremiumOfferData() => platformProductIds = [];

    public PremiumOfferData(PremiumOfferData other)
        : base(other) { }

    public static PremiumOfferData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new PremiumOffer(this);
}
