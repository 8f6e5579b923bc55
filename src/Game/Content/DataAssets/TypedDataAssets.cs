/*
 * Declares one interface for each kind of asset, adding a typed data property to what
 * IGuidReferenceableAsset offers. Code can thus handle, say, all goals alike while the id,
 * dataType and ResetId stay reachable through the base.
 */
namespace Vantor;

// The assets of each kind, whichever class their record has.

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

public interface IGoalDataAsset : IGuidReferenceableAsset
{
    IGoalData data { get; }
}

/// <summary>
/// An asset whose public data has a narrower type must implement this data explicitly and forward
/// to it.
/// </summary>
public interface IOfferConditionDataAsset : IGuidReferenceableAsset
{
    IOfferConditionData data { get; }
}

public interface IRarityDataAsset : IGuidReferenceableAsset
{
    IRarityData data { get; }
}

/// <summary>
/// A reward asset typed by its own record class does not gain this interface by inheritance.
/// </summary>
public interface IRewardDataAsset : IGuidReferenceableAsset
{
    IRewardData data { get; }
}

public interface ISeasonDataAsset : IGuidReferenceableAsset
{
    ISeasonData data { get; }
}

public interface IUpgradeableCurrencyDataAsset : IGuidReferenceableAsset
{
    IUpgradeableCurrencyData data { get; }
}
