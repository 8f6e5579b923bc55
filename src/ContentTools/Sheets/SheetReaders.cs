using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

// One line for each record whose marks say all about its sheet.
// csharpier-ignore-start
public sealed class AscensionRewardGroupCSVTreeDataProvider : CSVTreeDataProvider<AscensionRewardGroup>;
public sealed class BusinessRequirementIncrementCSVTreeDataProvider : CSVTreeDataProvider<BusinessRequirementIncrementData>;
public sealed class BusinessSeasonCSVTreeDataProvider : CSVTreeDataProvider<BusinessSeasonData>;
public sealed class ContentExchangeRateCSVTreeDataProvider : CSVTreeDataProvider<ContentExchangeRateData>;
public sealed class CurrencyAmountCSVTreeDataProvider : CSVTreeDataProvider<CurrencyAmount>;
public sealed class CurrencyBonusCSVTreeDataProvider : CSVTreeStaticDataProvider<CurrencyBonusData>;
public sealed class CurrencyBonusGroupCSVTreeDataProvider : CSVTreeDataProvider<CurrencyBonusGroup>;
public sealed class EpisodeCompleteConditionCSVTreeDataProvider : CSVTreeStaticDataProvider<EpisodeCompleteConditionData>;
public sealed class FeatureGateCSVTreeDataProvider : CSVTreeStaticDataProvider<FeatureGateData>;
public sealed class GachaItemCSVTreeDataProvider : CSVTreeDataProvider<GachaItem>;
public sealed class GachaSlotCSVTreeDataProvider : CSVTreeDataProvider<GachaSlot>;
public sealed class GoalDataSequenceCSVTreeDataProvider : CSVTreeDataProvider<GoalDataSequence>;
public sealed class IncrementingProductCSVTreeDataProvider : CSVTreeStaticDataProvider<IncrementingProductData>;
public sealed class MilestoneCSVTreeDataProvider : CSVTreeDataProvider<MilestoneData>;
public sealed class NonPremiumOfferCSVTreeDataProvider : CSVTreeStaticDataProvider<NonPremiumOfferData>;
public sealed class NonPremiumProductCSVTreeDataProvider : CSVTreeStaticDataProvider<NonPremiumProductData>;
public sealed class PlatformProductIdCSVTreeDataProvider : CSVTreeDataProvider<PlatformProductId>;
public sealed class PlaythroughCSVTreeDataProvider : CSVTreeDataProvider<PlaythroughData>;
public sealed class PlaythroughSeasonPairCSVTreeDataProvider : CSVTreeDataProvider<PlaythroughSeasonPair>;
public sealed class PremiumOfferCSVTreeDataProvider : CSVTreeStaticDataProvider<PremiumOfferData>;
public sealed class PremiumProductCSVTreeDataProvider : CSVTreeStaticDataProvider<PremiumProductData>;
public sealed class PurchasableCardsCSVTreeDataProvider : CSVTreeDataProvider<PurchasableCardsData>;
public sealed class PurchaseCardsScalingValueCSVTreeDataProvider : CSVTreeDataProvider<PurchaseCardsScalingValueData>;
public sealed class SocialRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<SocialRewardData>;
public sealed class StoreCategoryCSVTreeDataProvider : CSVTreeStaticDataProvider<StoreCategoryData>;
public sealed class TimerGachaRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<TimerGachaRewardData>;
public sealed class TypeRarityCurrencyRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<TypeRarityCurrencyRewardData>;
public sealed class UpgradeLevelCSVTreeDataProvider : CSVTreeDataProvider<UpgradeLevelData>;
public sealed class UpgradeRequirementCSVTreeDataProvider : CSVTreeDataProvider<UpgradeRequirement>;
public sealed class UpgradeableCurrencyRequirementCSVTreeDataProvider : CSVTreeDataProvider<UpgradeableCurrencyRequirement>;
public sealed class VantorAscensionRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorAscensionRewardData>;
public sealed class VantorAutomateBusinessesGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorAutomateBusinessesGoalData>;
public sealed class VantorAutomateSpecificBusinessGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorAutomateSpecificBusinessGoalData>;
public sealed class VantorBreakpointCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorBreakpointData>;
public sealed class VantorBreakpointSequenceCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorBreakpointSequenceData>;
public sealed class VantorBusinessBalanceCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorBusinessBalanceData>;
public sealed class VantorBuySpecificBusinessGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorBuySpecificBusinessGoalData>;
public sealed class VantorCharacterCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorCharacterData>;
public sealed class VantorCollectCurrenciesOfRarityGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorCollectCurrenciesOfRarityGoalData>;
public sealed class VantorCollectCurrencyGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorCollectCurrencyGoalData>;
public sealed class VantorCollectCurrencyOfTypeGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorCollectCurrencyOfTypeGoalData>;
public sealed class VantorCollectFromSpecificBusinessGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorCollectFromSpecificBusinessGoalData>;
public sealed class VantorCurrencyCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorCurrencyData>;
public sealed class VantorCurrencyRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorCurrencyRewardData>;
public sealed class VantorDynamicCollectCurrencyGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorDynamicCollectCurrencyGoalData>;
public sealed class VantorDynamicCurrencyRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorDynamicCurrencyRewardData>;
public sealed class VantorEventCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorEventData>;
public sealed class VantorExchangeRateCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorExchangeRateData>;
public sealed class VantorGachaRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorGachaRewardData>;
public sealed class VantorGetCustomersForAllBusinessesGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorGetCustomersForAllBusinessesGoalData>;
public sealed class VantorGetCustomersForSpecificBusinessGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorGetCustomersForSpecificBusinessGoalData>;
public sealed class VantorGetTotalCustomersGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorGetTotalCustomersGoalData>;
public sealed class VantorGetUpgradesForSpecificCurrencyGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorGetUpgradesForSpecificCurrencyGoalData>;
public sealed class VantorHitBreakpointsGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorHitBreakpointsGoalData>;
public sealed class VantorRarityCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorRarityData>;
public sealed class VantorRarityCurrencyRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorRarityCurrencyRewardData>;
public sealed class VantorSimpleCurrencyCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorSimpleCurrencyData>;
public sealed class VantorSpendCurrencyGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorSpendCurrencyGoalData>;
public sealed class VantorUpgradeAnyCurrencyGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorUpgradeAnyCurrencyGoalData>;
public sealed class VantorUpgradeCurrencyOfTypeGoalCSVTreeDataProvider : CSVTreeStaticDataProvider<VantorUpgradeCurrencyOfTypeGoalData>;
public sealed class VideoAdForCurrencyCSVTreeDataProvider : CSVTreeStaticDataProvider<VideoAdForCurrencyData>;
public sealed class VideoAdMultiplierCSVTreeDataProvider : CSVTreeStaticDataProvider<VideoAdMultiplierData>;
// csharpier-ignore-end

// The marks on these records can't say all.
public sealed class AccountAgeConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<AccountAgeConditionData>(DoubleStoredAsInt("comparisonValue"), Always("dataName", ""));

public sealed class BundleRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<BundleRewardData>(Always("dataName", ""), Always("assetName", null));

public sealed class BundleRewardItemCSVTreeDataProvider() : CSVTreeStaticDataProvider<BundleRewardItem>(Always("dataName", ""));

public sealed class EpisodeCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<EpisodeData>(
        IdOrEmpty("plotpointSequenceControllerId", "Episode", "Controller"),
        Always("corralConditionSetId", "")
    );

public sealed class NumGoalsCompleteConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<NumGoalsCompleteConditionData>(DoubleStoredAsInt("comparisonValue"));

public sealed class TimeSinceLastLogInConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TimeSinceLastLogInConditionData>(DoubleStoredAsInt("comparisonValue"), Always("dataName", ""));

public sealed class TimeSinceLastPurchaseConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TimeSinceLastPurchaseConditionData>(DoubleStoredAsInt("comparisonValue"), Always("dataName", ""));

public sealed class VantorContentCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorContentData>(
        Long("buyCardsRefreshTime", atLeast: 5900),
        Always("schemeIdsInUnlockOrder", Array.Empty<string>())
    );

public sealed class VantorGetCustomersForBusinessesGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetCustomersForBusinessesGoalData>(Int("individualAmount").As("amount"));

public sealed class VantorSchemeCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorSchemeData>(
        BoolIfAny("isContentSpecific", true),
        EveryId("associatedCharacterIds", "Character")
    );
