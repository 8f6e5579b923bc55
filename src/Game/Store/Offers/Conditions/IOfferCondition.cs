namespace Vantor;

/// <summary>A condition with what it has measured when it was made.</summary>
public interface IOfferCondition
{
    IOfferConditionData data { get; }

    bool Evaluate();
}
