using static Vantor.ContentTools.Column;

// Readers of records that this game's content has no sheet for.
namespace Vantor.ContentTools;

public sealed class DynamicCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<DynamicCurrencyRewardData>(
        Key("Reward"),
        Id("currencyId", "Currency"),
        Double("secondsOfPayout"),
        Double("fallbackAmount")
    );

public sealed class GachaRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<GachaRewardData>(
        Key("Reward"),
        ListOf<GachaSlot, GachaSlotCSVTreeDataProvider>("gachaSlots"),
        Bool("isContentSpecific")
    );

public sealed class PurchasedGachaRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<PurchasedGachaRewardData>(
        Id("currencyId", "Currency"),
        Int("amount"),
        Text("dataName"),
        Ids("highlightedCards", "Currency"),
        Ids("highlightedCurrencies", "Currency"),
        Key("Reward"),
        ListOf<GachaSlot, GachaSlotCSVTreeDataProvider>("gachaSlots"),
        Bool("isContentSpecific")
    );

public sealed class BreakpointCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<BreakpointData>(Key("VantorBreakpoint"), Int("progressAmount"), Id("rewardId", "Reward"));

public sealed class ExchangeRateCollectionCSVTreeDataProvider()
    : CSVTreeDataProvider<ExchangeRateCollectionData>(Id("notEnoughCurrencyExchangeRateId", "ExchangeRate"));
