namespace Vantor;

/// <summary>A condition that compares no number.</summary>
public interface ISpecificOfferConditionData : IOfferConditionData;
