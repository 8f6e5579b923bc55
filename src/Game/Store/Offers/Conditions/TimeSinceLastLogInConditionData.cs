namespace Vantor;

[DataProviderGenerator(
    "TimeSinceLastLoginConditionData",
    automap: true,
    bufferOverride: typeof(TimeSinceLastLoginCondtionDataBuffer)
)]
public sealed class TimeSinceLastLogInConditionData : ComparableOfferConditionData;
