namespace Vantor;

[DataProviderGenerator("AccountAgeConditionData", automap: true)]
public sealed class AccountAgeConditionData : ComparableOfferConditionData
{
    public AccountAgeConditionData() { }

    public AccountAgeConditionData(AccountAgeConditionData other)
        : base(other) { }

    public static AccountAgeConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new AccountAgeCondition(this);
}
