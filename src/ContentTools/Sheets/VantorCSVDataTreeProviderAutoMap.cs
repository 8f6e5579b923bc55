namespace Vantor.ContentTools;

/// <summary>The reader of every sheet, by the sheet's name.</summary>
public class VantorCSVDataTreeProviderAutoMap : VantorCSVDataTreeProviderMap
{
    public VantorCSVDataTreeProviderAutoMap()
    {
        Register("VideoAdForCurrencyData", new VideoAdForCurrencyCSVTreeDataProvider());
        Register("VideoAdMultiplierData", new VideoAdMultiplierCSVTreeDataProvider());
        Register("VantorContentData", new VantorContentCSVTreeDataProvider());
        Register("VantorEventData", new VantorEventCSVTreeDataProvider());
        Register("BreakpointData", new VantorBreakpointCSVTreeDataProvider());
        Register("BreakpointSequenceData", new VantorBreakpointSequenceCSVTreeDataProvider());
        Register("BusinessBalanceData", new VantorBusinessBalanceCSVTreeDataProvider());
        Register("CharacterData", new VantorCharacterCSVTreeDataProvider());
        Register("VantorCurrencyData", new VantorCurrencyCSVTreeDataProvider());
        Register("CurrencyData", new VantorSimpleCurrencyCSVTreeDataProvider());
        Register("AscensionRewardData", new VantorAscensionRewardCSVTreeDataProvider());
        Register("EpisodeData", new EpisodeCSVTreeDataProvider());
        Register("ExchangeRateData", new VantorExchangeRateCSVTreeDataProvider());
        Register("FeatureGateData", new FeatureGateCSVTreeDataProvider());
        Register("AutomateBusinessesGoal", new VantorAutomateBusinessesGoalCSVTreeDataProvider());
        Register("AutomateSpecificBusinessGoal", new VantorAutomateSpecificBusinessGoalCSVTreeDataProvider());
        Register("BuySpecificBusinessGoal", new VantorBuySpecificBusinessGoalCSVTreeDataProvider());
        Register("CollectCurrenciesOfRarityGoal", new VantorCollectCurrenciesOfRarityGoalCSVTreeDataProvider());
        Register("CollectCurrencyGoal", new VantorCollectCurrencyGoalCSVTreeDataProvider());
        Register("VantorCollectCurrencyOfTypeGoal", new VantorCollectCurrencyOfTypeGoalCSVTreeDataProvider());
        Register("CollectFromSpecificBusinessGoal", new VantorCollectFromSpecificBusinessGoalCSVTreeDataProvider());
        Register("DynamicCollectCurrencyGoal", new VantorDynamicCollectCurrencyGoalCSVTreeDataProvider());
        Register("GetCustomersForAllBusinessesGoal", new VantorGetCustomersForAllBusinessesGoalCSVTreeDataProvider());
        Register("GetCustomersForBusinessesGoal", new VantorGetCustomersForBusinessesGoalCSVTreeDataProvider());
        Register("GetCustomersForSpecificBusinessGoal", new VantorGetCustomersForSpecificBusinessGoalCSVTreeDataProvider());
        Register("GetTotalCustomersGoal", new VantorGetTotalCustomersGoalCSVTreeDataProvider());
        Register("GetUpgradesForSpecificCurrencyGoal", new VantorGetUpgradesForSpecificCurrencyGoalCSVTreeDataProvider());
        Register("HitBreakpointsGoal", new VantorHitBreakpointsGoalCSVTreeDataProvider());
        Register("SpendCurrencyGoal", new VantorSpendCurrencyGoalCSVTreeDataProvider());
        Register("UpgradeAnyCurrencyGoal", new VantorUpgradeAnyCurrencyGoalCSVTreeDataProvider());
        Register("VantorUpgradeCurrencyOfTypeGoal", new VantorUpgradeCurrencyOfTypeGoalCSVTreeDataProvider());
        Register("CurrencyBonusData", new CurrencyBonusCSVTreeDataProvider());
        Register("BundleReward", new BundleRewardCSVTreeDataProvider());
        Register("AccountAgeConditionData", new AccountAgeConditionCSVTreeDataProvider());
        Register("EpisodeCompleteConditionData", new EpisodeCompleteConditionCSVTreeDataProvider());
        Register("NumGoalsCompleteConditionData", new NumGoalsCompleteConditionCSVTreeDataProvider());
        Register("TimeSinceLastLoginConditionData", new TimeSinceLastLogInConditionCSVTreeDataProvider());
        Register("TimeSinceLastPurchaseConditionData", new TimeSinceLastPurchaseConditionCSVTreeDataProvider());
        Register("NonPremiumOfferData", new NonPremiumOfferCSVTreeDataProvider());
        Register("PremiumOffers", new PremiumOfferCSVTreeDataProvider());
        Register("IncrementingProductData", new IncrementingProductCSVTreeDataProvider());
        Register("NonPremiumProductData", new NonPremiumProductCSVTreeDataProvider());
        Register("PremiumProductData", new PremiumProductCSVTreeDataProvider());
        Register("RarityData", new VantorRarityCSVTreeDataProvider());
        Register("DynamicCurrencyRewardData", new VantorDynamicCurrencyRewardCSVTreeDataProvider());
        Register("VantorGachaRewardData", new VantorGachaRewardCSVTreeDataProvider());
        Register("TimerGachaRewardData", new TimerGachaRewardCSVTreeDataProvider());
        Register("CurrencyRewardData", new VantorCurrencyRewardCSVTreeDataProvider());
        Register("RarityCurrencyRewardData", new VantorRarityCurrencyRewardCSVTreeDataProvider());
        Register("TypeRarityCurrencyRewardData", new TypeRarityCurrencyRewardCSVTreeDataProvider());
        Register("SocialRewardData", new SocialRewardCSVTreeDataProvider());
        Register("StoreCategoryData", new StoreCategoryCSVTreeDataProvider());
    }
}

public class VantorCSVDataTreeProviderMap : InstanceStringMap<IStaticDataProvider<IStaticData>>
{
    public VantorCSVDataTreeProviderMap() => Register("VantorSchemeData", new VantorSchemeCSVTreeDataProvider());
}

/// <summary>Items by name. Nothing is replaced or missing silently.</summary>
public class InstanceStringMap<T>
    where T : notnull
{
    private readonly Dictionary<string, T> list = [];

    public IEnumerable<string> Keys => list.Keys;

    public void Register(string key, T provider)
    {
        if (list.TryGetValue(key, out var registered))
            throw new NullReferenceException($"InstanceStringMap already has{registered} at {key}");
        list.Add(key, provider);
    }

    public bool Has(string key) => list.ContainsKey(key);

    public T Get(string key) =>
        list.TryGetValue(key, out var item)
            ? item
            : throw new NullReferenceException($"InstanceStringMap has no registered items for {key}");

    public void Clear() => list.Clear();
}
