namespace Vantor;

public abstract class OfferCondition(IOfferConditionData data) : IOfferCondition
{
    public IOfferConditionData data => data;

    public abstract bool Evaluate();
}
