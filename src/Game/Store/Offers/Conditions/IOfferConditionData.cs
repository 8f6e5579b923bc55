namespace Vantor;

/// <summary>What must hold for an offer to appear.</summary>
public interface IOfferConditionData : IVantorStaticData
{
    IOfferCondition CreateOfferCondition(OfferManager offerManager);

    /// <summary>For the server, which has no manager.</summary>
    IOfferCondition CreateOfferCondition(VantorContent content);
}
