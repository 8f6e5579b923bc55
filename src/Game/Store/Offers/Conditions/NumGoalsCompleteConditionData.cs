namespace Vantor;

/// <summary>Compares the completed goals of the season.</summary>
[DataProviderGenerator("NumGoalsCompleteConditionData", automap: true)]
public sealed class NumGoalsCompleteConditionData : ComparableOfferConditionData
{
    public NumGoalsCompleteConditionData() { }

    public NumGoalsCompleteConditionData(string id, string dataName, ComparisonType comparisonType, double comparisonValue)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public NumGoalsCompleteConditionData(NumGoalsCompleteConditionData other)
        : this(NewId.Text(), "", other.comparisonType, other.comparisonValue) { }

    public static NumGoalsCompleteConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new NumGoalsCompleteCondition(this, content);
}
