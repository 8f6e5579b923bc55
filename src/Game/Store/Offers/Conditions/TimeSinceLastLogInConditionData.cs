namespace Vantor;

[DataProviderGenerator(
    "TimeSinceLastLoginConditionData",
    automap: true,
    bufferOverride: typeof(TimeSinceLastLoginCondtionDataBuffer)
)]
public sealed class TimeSinceLastLogInConditionData : ComparableOfferConditionData
{
    public TimeSinceLastLogInConditionData() { }

    public TimeSinceLastLogInConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public TimeSinceLastLogInConditionData(TimeSinceLastLogInConditionData other)
        : this(NewId.Text(), other.comparisonType, other.comparisonValue, "") { }

    public static TimeSinceLastLogInConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new TimeSinceLastLogInCondition(this);
}
