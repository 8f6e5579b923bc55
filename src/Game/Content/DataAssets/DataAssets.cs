using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Tells the bundles which asset holds a content record. The general records and those of the story and the corral have asset
/// classes of their own, which are found by themselves.
/// </summary>
public static class DataAssets
{
    /// <summary>This game's own kinds of records, each with the type by which it is known. Their assets are all alike.</summary>
    private static readonly (Type Record, Func<object, DataAsset> Wrap)[] OwnKinds =
    [
        Kept<VantorContentData, IContentData>(),
        Kept<EpisodeData, ISeasonData>(),
        Kept<VantorSchemeData, IBusinessData>(),
        Kept<VantorBusinessBalanceData, IBusinessBalanceData>(),
        Kept<VantorBreakpointData, IBreakpointData>(),
        Kept<VantorBreakpointSequenceData, IBreakpointSequenceData>(),
        Kept<VantorCharacterData, ICharacterData>(),
        Kept<VantorAscensionRewardData, VantorAscensionRewardData>(),
        Kept<VantorEventData, VantorEventData>(),
        Kept<FeatureGateData, IFeatureGateData>(),
        Kept<VantorCurrencyData, ICurrencyData>(),
        Kept<VantorSimpleCurrencyData, ICurrencyData>(),
        Kept<VantorExchangeRateData, IExchangeRateData>(),
        Kept<VantorRarityData, IRarityData>(),
        Kept<CurrencyBonusData, CurrencyBonusData>(),
        Kept<VantorCurrencyRewardData, IRewardData>(),
        Kept<VantorDynamicCurrencyRewardData, IRewardData>(),
        Kept<VantorRarityCurrencyRewardData, IRewardData>(),
        Kept<VantorGachaRewardData, IRewardData>(),
        Kept<PurchasedGachaRewardData, IRewardData>(),
        Kept<TimerGachaRewardData, IRewardData>(),
        Kept<SocialRewardData, ISocialRewardData>(),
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
        Kept<VideoAdForCurrencyData, IVideoAdCurrencyData>(),
        Kept<VideoAdMultiplierData, IVideoAdMultiplierData>(),
    ];

    public static void Register(AuthoredClasses classes)
    {
        foreach (var (record, wrap) in OwnKinds)
            classes.AddPlain(record, wrap);
        foreach (var asset in typeof(DataAssets).Assembly.GetTypes().Where(HoldsOneKind))
            classes.AddPlain(asset.GetConstructors().Single().GetParameters().Single().ParameterType, record =>
                (DataAsset)Activator.CreateInstance(asset, record)!
            );
    }

    private static bool HoldsOneKind(Type type) =>
        type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(IGuidReferenceableAsset));

    private static (Type, Func<object, DataAsset>) Kept<T, TInterface>()
        where T : IStaticData, TInterface => (typeof(T), record => new GenericDataAsset<T, TInterface>((T)record));

    private static (Type, Func<object, DataAsset>) Copied<T, TInterface>()
        where T : IStaticData, TInterface => (typeof(T), record => new CopiedDataAsset<T, TInterface>((T)record));
}
