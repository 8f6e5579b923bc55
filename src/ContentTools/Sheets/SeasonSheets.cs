using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class AscensionRewardGroupCSVTreeDataProvider()
    : CSVTreeDataProvider<AscensionRewardGroup>(Double("ascendPowerRequired"), Ids("rewardIds", "Reward"));

public sealed class BusinessRequirementIncrementCSVTreeDataProvider()
    : CSVTreeDataProvider<BusinessRequirementIncrementData>(
        Floats("currencyLevelForPurchase"),
        Floats("currencyLevelForAutomation"),
        Floats("currencyAmountForPurchase"),
        Floats("currencyAmountForAutomation")
    );

public sealed class BusinessSeasonCSVTreeDataProvider()
    : CSVTreeDataProvider<BusinessSeasonData>(
        Id("businessId", "VantorScheme"),
        Id("businessBalanceId", "BusinessBalance"),
        Id("breakpointSequenceId", "BreakpointSequence"),
        Modifiers("breakpointModifierDatas", "VantorScheme").As("modifierDatas")
    );

public sealed class ContentExchangeRateCSVTreeDataProvider()
    : CSVTreeDataProvider<ContentExchangeRateData>(
        Id("cardScalingValueId", "ExchangeRate"),
        Id("currencyScalingValueId", "ExchangeRate"),
        Id("burnCardsExchangeRateId", "ExchangeRate"),
        Id("tradesExchangeRateId", "ExchangeRate"),
        Id("buyCardsExchangeRateId", "ExchangeRate"),
        ListOf<PurchaseCardsScalingValueData, PurchaseCardsScalingValueCSVTreeDataProvider>("buyCardsScalingValueData")
            .As("purchaseCardsScalingValueData"),
        Id("notEnoughCurrencyExchangeRateId", "ExchangeRate")
    );

public sealed class CurrencyAmountCSVTreeDataProvider()
    : CSVTreeDataProvider<CurrencyAmount>(Id("currencyId", "Currency"), Double("currencyAmount"));

public sealed class CurrencyBonusCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<CurrencyBonusData>(
        Key("CurrencyBonus"),
        Text("dataName"),
        Id("currencyId", "Currency"),
        ListOf<CurrencyBonusGroup, CurrencyBonusGroupCSVTreeDataProvider>("currencyBonusGroups"),
        Id("rarityId", "Rarity"),
        Bool("isActive", true)
    );

public sealed class CurrencyBonusGroupCSVTreeDataProvider()
    : CSVTreeDataProvider<CurrencyBonusGroup>(Double("currencyBonusPowerRequired"), Double("amount"));

public sealed class EpisodeCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<EpisodeData>(
        Text("dataName"),
        IdOrEmpty("plotpointSequenceControllerId", "Episode", "Controller"),
        ListOf<PurchasableCardsData, PurchasableCardsCSVTreeDataProvider>("purchasableCards"),
        Key("Episode"),
        Double("startCurrencyAmount"),
        Id("startCurrencyId", "Currency"),
        ListOf<BusinessSeasonData, BusinessSeasonCSVTreeDataProvider>("businessSeasonData").As("businessSeasonDatas"),
        ListOf<GoalDataSequence, GoalDataSequenceCSVTreeDataProvider>("goalDataSequences"),
        Int("numberOfGoalsRequired"),
        Id("ascensionRewardId", "AscensionReward"),
        Always("corralConditionSetId", "")
    );

public sealed class FeatureGateCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<FeatureGateData>(
        Key("FeatureGate"),
        Text("dataName"),
        Id("contentId", "VantorContent"),
        IdOrEmpty("requiredEpisodeId", "Episode"),
        EnumOf<FeatureName>("feature").As("featureName"),
        Bool("isEnabled")
    );

public sealed class GoalDataSequenceCSVTreeDataProvider() : CSVTreeDataProvider<GoalDataSequence>(Ids("goalIds", "Goal"));

public sealed class PlaythroughCSVTreeDataProvider()
    : CSVTreeDataProvider<PlaythroughData>(
        ListOf<PlaythroughSeasonPair, PlaythroughSeasonPairCSVTreeDataProvider>("playthroughSeasonPairs")
    );

public sealed class PlaythroughSeasonPairCSVTreeDataProvider()
    : CSVTreeDataProvider<PlaythroughSeasonPair>(Int("playthrough"), Id("seasonDataId", "Episode"));

public sealed class PurchasableCardsCSVTreeDataProvider()
    : CSVTreeDataProvider<PurchasableCardsData>(Id("currencyId", "Currency"), Int("weight"));

public sealed class PurchaseCardsScalingValueCSVTreeDataProvider()
    : CSVTreeDataProvider<PurchaseCardsScalingValueData>(Id("rarityId", "Rarity"), Id("exchangeRateId", "ExchangeRate"));

public sealed class VantorAscensionRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorAscensionRewardData>(
        Text("dataName"),
        Key("AscensionReward"),
        Bool("allowAsRewardWhenUnowned"),
        Ids("availableCurrencyIds", "Currency"),
        ListOf<AscensionRewardGroup, AscensionRewardGroupCSVTreeDataProvider>("ascensionRewardGroups")
    );

public sealed class VantorContentCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorContentData>(
        Text("dataName"),
        IdOrEmpty("timerGachaId", "Reward"),
        IdOrEmpty("FTUEGachaId", "Reward"),
        Id("videoAdMultiplierId", "VideoAdMultiplier"),
        Id("videoAdForCurrencyId", "VideoAdForCurrency"),
        Ids("currencyBonusIds", "CurrencyBonus"),
        Ids("incrementingProductIds", "Product"),
        Ids("offerIds", "Product"),
        OneOf<ContentExchangeRateData, ContentExchangeRateCSVTreeDataProvider>("contentExchangeRates")
            .As("contentExchangeRateData"),
        Long("buyCardsRefreshTime", atLeast: 5900),
        Id("buyCardsInputCurrencyId", "Currency"),
        IdOrEmpty("vantorEventId", "VantorEvent"),
        Ids("storeCategoryIds", "StoreCategory"),
        Key("VantorContent"),
        ListOf<PlaythroughData, PlaythroughCSVTreeDataProvider>("playthroughDatas"),
        EnumOf<SeasonPlaythroughStyle>("seasonPlaythroughStyle"),
        ListOf<CurrencyAmount, CurrencyAmountCSVTreeDataProvider>("startingCurrencyAmounts"),
        OneOf<BusinessRequirementIncrementData, BusinessRequirementIncrementCSVTreeDataProvider>("requirementIncrements"),
        Always("schemeIdsInUnlockOrder", Array.Empty<string>())
    );

public sealed class VantorExchangeRateCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorExchangeRateData>(Text("dataName"), Key("ExchangeRate"), Double("modifier"));
