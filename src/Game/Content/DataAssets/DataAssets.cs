using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The content records that may also be written in a bundle, each with the type by which it is known and with what a reset
/// of its id does. Backgrounds of the story and corral conditions are assets by themselves.
/// </summary>
public static class DataAssets
{
    private static readonly (Type Record, Func<object, DataAsset> Wrap)[] Kinds =
    [
        // The story.
        Copied<PlotpointSequenceControllerData, PlotpointSequenceControllerData>(),
        Copied<EpisodeStartPlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<GoalReadyToClaimPlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<GoalClaimedPlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<NumGoalsClaimedPlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<SchemeAvailablePlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<AutomationAvailablePlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<AscensionAvailablePlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<AscensionStartPlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<ManualTriggerPlotpointSequenceData, IPlotpointSequenceData>(),
        Copied<NumMilestoneClaimedPlotpointSequenceData, IPlotpointSequenceData>(),
        Kind<VantorFrameData, VantorFrameData>(frame => new(frame, NewId.Text()), onLoaded: frame => frame.NameText()),
        // Contents, seasons and schemes.
        Copied<ContentData, IContentData>(),
        Kept<VantorContentData, IContentData>(),
        Copied<SeasonData, ISeasonData>(),
        Kept<EpisodeData, ISeasonData>(),
        Copied<BusinessData, IBusinessData>(),
        Kept<VantorSchemeData, IBusinessData>(),
        Copied<BusinessBalanceData, IBusinessBalanceData>(),
        Kept<VantorBusinessBalanceData, IBusinessBalanceData>(),
        Copied<BreakpointData, IBreakpointData>(),
        Kept<VantorBreakpointData, IBreakpointData>(),
        Copied<BreakpointSequenceData, IBreakpointSequenceData>(),
        Kept<VantorBreakpointSequenceData, IBreakpointSequenceData>(),
        Copied<CharacterData, ICharacterData>(),
        Kept<VantorCharacterData, ICharacterData>(),
        Copied<AscensionRewardData, AscensionRewardData>(),
        Kept<VantorAscensionRewardData, VantorAscensionRewardData>(),
        Kept<VantorEventData, VantorEventData>(),
        Kept<FeatureGateData, IFeatureGateData>(),
        // Currencies and cards.
        Copied<CurrencyData, ICurrencyData>(),
        Kept<VantorCurrencyData, ICurrencyData>(),
        Kept<VantorSimpleCurrencyData, ICurrencyData>(),
        Copied<UpgradeableCurrencyData, IUpgradeableCurrencyData>(),
        Copied<ExchangeRateData, IExchangeRateData>(),
        Kept<VantorExchangeRateData, IExchangeRateData>(),
        Copied<RarityData, IRarityData>(),
        Kept<VantorRarityData, IRarityData>(),
        Kept<CurrencyBonusData, CurrencyBonusData>(),
        // Rewards.
        Copied<CurrencyRewardData, IRewardData>(),
        Copied<DynamicCurrencyRewardData, IRewardData>(),
        Copied<RarityCurrencyRewardData, IRewardData>(),
        Copied<BundleRewardData, IRewardData>(),
        Kept<VantorCurrencyRewardData, IRewardData>(),
        Kept<VantorDynamicCurrencyRewardData, IRewardData>(),
        Kept<VantorRarityCurrencyRewardData, IRewardData>(),
        Kept<TypeRarityCurrencyRewardData, IRewardData>(),
        Kept<VantorGachaRewardData, IRewardData>(),
        Kept<PurchasedGachaRewardData, IRewardData>(),
        Kept<TimerGachaRewardData, IRewardData>(),
        Kind<GachaRewardData, IRewardData>(_ => new()),
        Kept<SocialRewardData, ISocialRewardData>(),
        // Goals.
        Copied<AutomateBusinessesGoalData, IGoalData>(),
        Copied<AutomateSpecificBusinessGoalData, IGoalData>(),
        Copied<BuySpecificBusinessGoalData, IGoalData>(),
        Copied<CollectCurrenciesOfRarityGoalData, IGoalData>(),
        Copied<CollectCurrencyGoalData, IGoalData>(),
        Copied<CollectFromSpecificBusinessGoalData, IGoalData>(),
        Copied<DynamicCollectCurrencyGoalData, IGoalData>(),
        Copied<GetCustomersForAllBusinessesGoalData, IGoalData>(),
        Copied<GetCustomersForBusinessesGoalData, IGoalData>(),
        Copied<GetCustomersForSpecificBusinessGoalData, IGoalData>(),
        Copied<GetTotalCustomersGoalData, IGoalData>(),
        Copied<GetUpgradesForSpecificCurrencyGoalData, IGoalData>(),
        Copied<HitBreakpointsGoalData, IGoalData>(),
        Copied<SpendCurrencyGoalData, IGoalData>(),
        Copied<UpgradeAnyCurrencyGoalData, IGoalData>(),
        Kept<VantorAutomateBusinessesGoalData, IGoalData>(),
        Kept<VantorAutomateSpecificBusinessGoalData, IGoalData>(),
        Kept<VantorBuySpecificBusinessGoalData, IGoalData>(),
        Kept<VantorCollectCurrenciesOfRarityGoalData, IGoalData>(),
        Kept<VantorCollectCurrencyGoalData, IGoalData>(),
        Kept<VantorCollectFromSpecificBusinessGoalData, IGoalData>(),
        Kept<VantorDynamicCollectCurrencyGoalData, IGoalData>(),
        Kept<VantorGetCustomersForAllBusinessesGoalData, IGoalData>(),
        Kept<VantorGetCustomersForBusinessesGoalData, IGoalData>(),
        Kept<VantorGetCustomersForSpecificBusinessGoalData, IGoalData>(),
        Kept<VantorGetTotalCustomersGoalData, IGoalData>(),
        Kept<VantorGetUpgradesForSpecificCurrencyGoalData, IGoalData>(),
        Kept<VantorHitBreakpointsGoalData, IGoalData>(),
        Kept<VantorSpendCurrencyGoalData, IGoalData>(),
        Kept<VantorUpgradeAnyCurrencyGoalData, IGoalData>(),
        Kept<VantorCollectCurrencyOfTypeGoalData, IGoalData>(),
        Kept<VantorUpgradeCurrencyOfTypeGoalData, IGoalData>(),
        // The store.
        Kept<StoreCategoryData, IStoreCategoryData>(),
        Kept<NonPremiumProductData, IProductData>(),
        Kept<PremiumProductData, IProductData>(),
        Kept<IncrementingProductData, IncrementingProductData>(),
        Copied<NonPremiumOfferData, IProductData>(),
        Copied<PremiumOfferData, IProductData>(),
        Copied<AccountAgeConditionData, IOfferConditionData>(),
        Copied<NumGoalsCompleteConditionData, IOfferConditionData>(),
        Copied<TimeSinceLastLogInConditionData, IOfferConditionData>(),
        Copied<TimeSinceLastPurchaseConditionData, IOfferConditionData>(),
        Copied<EpisodeCompleteConditionData, IOfferConditionData>(),
        Kept<VideoAdForCurrencyData, IVideoAdCurrencyData>(),
        Kept<VideoAdMultiplierData, IVideoAdMultiplierData>(),
    ];

    public static void Register(AuthoredClasses classes)
    {
        foreach (var (record, wrap) in Kinds)
            classes.AddPlain(record, wrap);
    }

    /// <summary>A reset leaves the record as it is.</summary>
    private static (Type, Func<object, DataAsset>) Kept<T, TInterface>()
        where T : IStaticData, TInterface => Kind<T, TInterface>(record => record);

    /// <summary>A reset replaces the record by what its copying constructor makes of it.</summary>
    private static (Type, Func<object, DataAsset>) Copied<T, TInterface>()
        where T : IStaticData, TInterface => Kind<T, TInterface>(record => (T)Activator.CreateInstance(typeof(T), record)!);

    private static (Type, Func<object, DataAsset>) Kind<T, TInterface>(Func<T, T> reset, Action<T>? onLoaded = null)
        where T : IStaticData, TInterface
    {
        return (typeof(T), Wrap);

        DataAsset Wrap(object record)
        {
            onLoaded?.Invoke((T)record);
            return new GenericDataAsset<T, TInterface>((T)record, reset);
        }
    }
}
