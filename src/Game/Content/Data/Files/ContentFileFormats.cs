namespace Vantor;

/// <summary>
/// The four kinds of content file. The order matters: of two records with the same id, the first one filed stays.
/// </summary>
internal static class ContentFileFormats
{
    public static readonly ContentFileFormat Global = new(
        Many(0, CardRows.Rarity),
        Many(1, SeasonRows.Character),
        Many(2, CardRows.SimpleCurrency),
        Many(3, StoreRows.Category),
        Many(4, StoreRows.NonPremiumProduct),
        Many(5, StoreRows.PremiumProduct),
        Many(6, RewardRows.DynamicCurrency),
        Many(8, RewardRows.PurchasedCrate),
        Many(7, RewardRows.Crate),
        Many(9, RewardRows.TypeRarityCurrency),
        Many(10, RewardRows.RarityCurrency),
        Many(11, RewardRows.Currency),
        Many(13, SeasonRows.FeatureGate),
        Many(14, StoreRows.SocialReward),
        Many(12, StoreRows.IncrementingProduct));

    public static readonly ContentFileFormat Content = new(
        One(0, SeasonRows.Content),
        Many(1, CardRows.ExchangeRate),
        Many(2, StoreRows.IncrementingProduct),
        OneOrNone(3, RewardRows.TimerCrate),
        OneOrNone(4, RewardRows.TimerCrate),
        One(5, StoreRows.VideoAdMultiplier),
        One(29, StoreRows.VideoAdForCurrency),
        Many(6, CardRows.CurrencyBonus),
        Many(7, RewardRows.DynamicCurrency),
        Many(8, RewardRows.Crate),
        Many(9, RewardRows.PurchasedCrate),
        Many(10, RewardRows.TypeRarityCurrency),
        Many(11, RewardRows.RarityCurrency),
        Many(12, RewardRows.Currency),
        Many(25, CardRows.Card),
        OneOrNone(28, StoreRows.Event),
        Many(13, StoreRows.Category),
        Many(14, StoreRows.NonPremiumProduct),
        Many(15, StoreRows.PremiumProduct),
        Many(27, SeasonRows.Scheme),
        Many(26, SeasonRows.Character),
        Many(17, StoreRows.NonPremiumOffer),
        Many(18, StoreRows.PremiumOffer),
        Many(19, StoreRows.EpisodeComplete),
        Many(23, StoreRows.AccountAge),
        Many(20, StoreRows.NumGoalsComplete),
        Many(21, StoreRows.TimeSinceLastLogIn),
        Many(22, StoreRows.TimeSinceLastPurchase),
        Many(16, RewardRows.Bundle));

    public static readonly ContentFileFormat Episode = new(
        One(0, SeasonRows.Episode),
        Many(1, SeasonRows.BusinessBalance),
        Many(2, GoalRows.AutomateBusinesses),
        Many(3, GoalRows.AutomateSpecificBusiness),
        Many(4, GoalRows.BuySpecificBusiness),
        Many(5, GoalRows.CollectCurrenciesOfRarity),
        Many(8, GoalRows.DynamicCollectCurrency),
        Many(6, GoalRows.CollectCurrency),
        Many(7, GoalRows.CollectFromSpecificBusiness),
        Many(9, GoalRows.CustomersForAllBusinesses),
        Many(10, GoalRows.CustomersForBusinesses),
        Many(11, GoalRows.CustomersForSpecificBusiness),
        Many(12, GoalRows.TotalCustomers),
        Many(13, GoalRows.UpgradesForSpecificCurrency),
        Many(14, GoalRows.HitBreakpoints),
        Many(15, GoalRows.SpendCurrency),
        Many(16, GoalRows.UpgradeAnyCurrency),
        Many(27, GoalRows.CollectCurrencyOfType),
        Many(28, GoalRows.UpgradeCurrencyOfType),
        Many(17, SeasonRows.BreakpointSequence),
        Many(18, SeasonRows.Breakpoint),
        One(19, RewardRows.Ascension),
        Many(20, RewardRows.DynamicCurrency),
        Many(21, RewardRows.Crate),
        Many(22, RewardRows.PurchasedCrate),
        Many(23, RewardRows.TypeRarityCurrency),
        Many(24, RewardRows.RarityCurrency),
        Many(25, RewardRows.Currency));

    public static readonly ContentFileFormat Plotpoints = new(
        OneOrNone(0, StoryRows.Controller),
        Many(1, StoryRows.Sequence),
        Many(2, StoryRows.Frame));

    private static RecordsSection<T> Many<T>(int slot, RowFormat<T> format) where T : class, IStaticData => new(slot, format);

    private static RecordSection<T> One<T>(int slot, RowFormat<T> format) where T : class, IStaticData =>
        new(slot, format, isRequired: true);

    private static RecordSection<T> OneOrNone<T>(int slot, RowFormat<T> format) where T : class, IStaticData =>
        new(slot, format, isRequired: false);
}
