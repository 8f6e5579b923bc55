namespace Vantor;

[DataProviderGenerator(
    "TimeSinceLastLoginConditionData",
    automap: true,
    bufferOverride: typeof(TimeSinceLastLoginCondtionDataBuffer)
)]
public sealed class TimeSinceLastLogInConditionData : ComparableOfferConditionData
{
    public TimeSinceLastLogInConditionData() { }

    public TimeSinceLastLogInConditionData(TimeSinceLastLogInConditionData other)
        : base(other) { }

    public static TimeSinceLastLogInConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new TimeSinceLastLogInCondition(this);
}
