namespace Vantor;

[DataProviderGenerator("AccountAgeConditionData", automap: true)]
public sealed class AccountAgeConditionData : ComparableOfferConditionData
{
    public AccountAgeConditionData() { }

    public AccountAgeConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public AccountAgeConditionData(AccountAgeConditionData other)
        : this(NewId.Text(), other.comparisonType, other.comparisonValue, "") { }

    public static AccountAgeConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new AccountAgeCondition(this);
}
