// Readers of records that this game's content has no sheet for.
namespace Vantor.ContentTools;

public sealed class DynamicCurrencyRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<DynamicCurrencyRewardData>;

public sealed class GachaRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<GachaRewardData>;

public sealed class PurchasedGachaRewardCSVTreeDataProvider : CSVTreeStaticDataProvider<PurchasedGachaRewardData>;

public sealed class BreakpointCSVTreeDataProvider : CSVTreeStaticDataProvider<BreakpointData>;

public sealed class ExchangeRateCollectionCSVTreeDataProvider : CSVTreeDataProvider<ExchangeRateCollectionData>;
