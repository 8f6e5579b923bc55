/*
 * Wraps the records of the game's model, such as businesses, currencies and seasons, as bundle
 * assets. Most kinds pair an interface with a typed data property and a sealed class that inherits
 * that property from GenericDataAsset, which is why the classes have no bodies. The base class
 * chosen decides what ResetId does: CopiedDataAsset replaces the record by a copy,
 * GenericDataAsset leaves it alone.
 */
namespace Vantor;

public interface IBreakpointDataAsset : IGuidReferenceableAsset
{
    IBreakpointData data { get; }
}

public interface IBreakpointSequenceDataAsset : IGuidReferenceableAsset
{
    IBreakpointSequenceData data { get; }
}

public interface IBusinessDataAsset : IGuidReferenceableAsset
{
    IBusinessData data { get; }
}

public interface ICharacterDataAsset : IGuidReferenceableAsset
{
    ICharacterData data { get; }
}

public interface IContentDataAsset : IGuidReferenceableAsset
{
    IContentData data { get; }
}

public interface ICurrencyDataAsset : IGuidReferenceableAsset
{
    ICurrencyData data { get; }
}

public interface IExchangeRateDataAsset : IGuidReferenceableAsset
{
    IExchangeRateData data { get; }
}

public interface IRarityDataAsset : IGuidReferenceableAsset
{
    IRarityData data { get; }
}

public interface ISeasonDataAsset : IGuidReferenceableAsset
{
    ISeasonData data { get; }
}

public interface IUpgradeableCurrencyDataAsset : IGuidReferenceableAsset
{
    IUpgradeableCurrencyData data { get; }
}

public sealed class BreakpointDataAsset(BreakpointData record)
    : CopiedDataAsset<BreakpointData, IBreakpointData>(record),
        IBreakpointDataAsset;

public sealed class BreakpointSequenceDataAsset(BreakpointSequenceData record)
    : CopiedDataAsset<BreakpointSequenceData, IBreakpointSequenceData>(record),
        IBreakpointSequenceDataAsset;

/// <summary>
/// Has no asset interface of its own, so code that does not know this class can reach the record
/// through IGuidReferenceableAsset, where it is typed as IStaticData.
/// </summary>
public sealed class BusinessBalanceDataAsset(BusinessBalanceData record)
    : CopiedDataAsset<BusinessBalanceData, IBusinessBalanceData>(record);

public sealed class BusinessDataAsset(BusinessData record)
    : CopiedDataAsset<BusinessData, IBusinessData>(record),
        IBusinessDataAsset;

public sealed class CharacterDataAsset(CharacterData record)
    : CopiedDataAsset<CharacterData, ICharacterData>(record),
        ICharacterDataAsset;

public sealed class ContentDataAsset(ContentData record) : CopiedDataAsset<ContentData, IContentData>(record), IContentDataAsset;

public sealed class CurrencyDataAsset(CurrencyData record)
    : CopiedDataAsset<CurrencyData, ICurrencyData>(record),
        ICurrencyDataAsset;

public sealed class ExchangeRateDataAsset(ExchangeRateData record)
    : CopiedDataAsset<ExchangeRateData, IExchangeRateData>(record),
        IExchangeRateDataAsset;

public sealed class RarityDataAsset(RarityData record) : CopiedDataAsset<RarityData, IRarityData>(record), IRarityDataAsset;

public sealed class SeasonDataAsset(SeasonData record) : CopiedDataAsset<SeasonData, ISeasonData>(record), ISeasonDataAsset;

public sealed class UpgradeableCurrencyDataAsset(UpgradeableCurrencyData record)
    : CopiedDataAsset<UpgradeableCurrencyData, IUpgradeableCurrencyData>(record),
        IUpgradeableCurrencyDataAsset;

/// <summary>
/// Its dataType is ISpecificOfferConditionData, the narrower type, although callers that use
/// IOfferConditionDataAsset see the record as IOfferConditionData.
/// </summary>
public sealed class EpisodeCompleteConditionDataAsset(EpisodeCompleteConditionData record)
    : CopiedDataAsset<EpisodeCompleteConditionData, ISpecificOfferConditionData>(record),
        IOfferConditionDataAsset
{
    /// <summary>
    /// Forwards to the public data, whose type differs from this member's; the inherited property
    /// therefore cannot implement it by itself.
    /// </summary>
    IOfferConditionData IOfferConditionDataAsset.data => data;
}

public interface IOfferConditionDataAsset : IGuidReferenceableAsset
{
    IOfferConditionData data { get; }
}

/// <summary>
/// The record is known by its own class, so both data and dataType give CorralConditionSetData
/// rather than an interface.
/// </summary>
public sealed class CorralConditionSetDataAsset(CorralConditionSetData record)
    : CopiedDataAsset<CorralConditionSetData, CorralConditionSetData>(record);

/// <summary>
/// Derives from GenericDataAsset directly, so ResetId does nothing and a duplicated asset keeps the
/// product's id.
/// </summary>
public sealed class IncrementingProductDataAsset(IncrementingProductData record)
    : GenericDataAsset<IncrementingProductData, IncrementingProductData>(record);

/// <summary>
/// A reset keeps the record and its id here too.
/// </summary>
public sealed class VantorEventDataAsset(VantorEventData record) : GenericDataAsset<VantorEventData, VantorEventData>(record);
