namespace Vantor;

public abstract class OfferCondition(IOfferConditionData data) : IOfferCondition
{
    public IOfferConditionData data { get; } = data;

    public abstract bool Evaluate();
}
