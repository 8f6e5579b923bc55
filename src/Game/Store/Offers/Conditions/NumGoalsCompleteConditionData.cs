namespace Vantor;

/// <summary>Compares the completed goals of the season.</summary>
[DataProviderGenerator("NumGoalsCompleteConditionData", automap: true)]
public sealed class NumGoalsCompleteConditionData : ComparableOfferConditionData
{
    public NumGoalsCompleteConditionData() { }

    public NumGoalsCompleteConditionData(NumGoalsCompleteConditionData other)
        : base(other) { }

    public static NumGoalsCompleteConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new NumGoalsCompleteCondition(this, content);
}
