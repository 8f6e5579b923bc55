namespace Vantor;

[DataProviderGenerator("TimeSinceLastPurchaseConditionData", automap: true)]
public sealed class TimeSinceLastPurchaseConditionData : ComparableOfferConditionData
{
    public TimeSinceLastPurchaseConditionData() { }

    public TimeSinceLastPurchaseConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public TimeSinceLastPurchaseConditionData(TimeSinceLastPurchaseConditionData other)
        : this(NewId.Text(), other.comparisonType, other.comparisonValue, "") { }

    public static TimeSinceLastPurchaseConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new TimeSinceLastPurchaseCondition(this);
}
