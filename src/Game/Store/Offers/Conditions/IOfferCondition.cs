namespace Vantor;

/// <summary>A condition, with the amount that was measured when it was created.</summary>
public interface IOfferCondition
{
    IOfferConditionData data { get; }

    bool Evaluate();
}
