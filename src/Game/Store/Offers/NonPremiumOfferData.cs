namespace Vantor;

[DataProviderGenerator(
    "NonPremiumOfferData",
    automap: true,
    inheritanceExclusions: [nameof(isFeatured), nameof(platformProductIds)]
)]
public sealed class NonPremiumOfferData : BaseOfferData
{
    public NonPremiumOfferData() { }

    public NonPremiumOfferData(NonPremiumOfferData other)
        : base(other)
    {
        cost = other.cost;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double cost { get; set; }

    public static NonPremiumOfferData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new NonPremiumOffer(this);
}
