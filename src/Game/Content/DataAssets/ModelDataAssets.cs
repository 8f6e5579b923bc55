namespace Vantor;

// Contents with their seasons, schemes and currencies.

public sealed class ContentDataAsset(ContentData record) : CopiedDataAsset<ContentData, IContentData>(record), IContentDataAsset;

public sealed class SeasonDataAsset(SeasonData record) : CopiedDataAsset<SeasonData, ISeasonData>(record), ISeasonDataAsset;

public sealed class BusinessDataAsset(BusinessData record)
    : CopiedDataAsset<BusinessData, IBusinessData>(record),
        IBusinessDataAsset;

public sealed class BusinessBalanceDataAsset(BusinessBalanceData record)
    : CopiedDataAsset<BusinessBalanceData, IBusinessBalanceData>(record);

public sealed class BreakpointDataAsset(BreakpointData record)
    : CopiedDataAsset<BreakpointData, IBreakpointData>(record),
        IBreakpointDataAsset;

public sealed class BreakpointSequenceDataAsset(BreakpointSequenceData record)
    : CopiedDataAsset<BreakpointSequenceData, IBreakpointSequenceData>(record),
        IBreakpointSequenceDataAsset;

public sealed class CharacterDataAsset(CharacterData record)
    : CopiedDataAsset<CharacterData, ICharacterData>(record),
        ICharacterDataAsset;

public sealed class CurrencyDataAsset(CurrencyData record)
    : CopiedDataAsset<CurrencyData, ICurrencyData>(record),
        ICurrencyDataAsset;

public sealed class UpgradeableCurrencyDataAsset(UpgradeableCurrencyData record)
    : CopiedDataAsset<UpgradeableCurrencyData, IUpgradeableCurrencyData>(record),
        IUpgradeableCurrencyDataAsset;

public sealed class ExchangeRateDataAsset(ExchangeRateData record)
    : CopiedDataAsset<ExchangeRateData, IExchangeRateData>(record),
        IExchangeRateDataAsset;

public sealed class RarityDataAsset(RarityData record) : CopiedDataAsset<RarityData, IRarityData>(record), IRarityDataAsset;
