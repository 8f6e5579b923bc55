namespace Vantor;

[DataProviderGenerator("TimeSinceLastPurchaseConditionData", automap: true)]
public sealed class TimeSinceLastPurchaseConditionData : ComparableOfferConditionData
{
    public TimeSinceLastPurchaseConditionData() { }

    public TimeSinceLastPurchaseConditionData(TimeSinceLastPurchaseConditionData other)
        : base(other) { }

    public static TimeSinceLastPurchaseConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new TimeSinceLastPurchaseCondition(this);
}
