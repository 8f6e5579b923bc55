using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class BundleRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<BundleRewardData>(
        ListOf<BundleRewardItem, BundleRewardItemCSVTreeDataProvider>("items").As("rewards"),
        Key("Reward"),
        Always("dataName", ""),
        Always("assetName", null)
    );

public sealed class BundleRewardItemCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<BundleRewardItem>(
        Text("itemId"),
        Double("amount"),
        Text("type").As("rewardType"),
        Always("dataName", "")
    );

public sealed class GachaItemCSVTreeDataProvider()
    : CSVTreeDataProvider<GachaItem>(Id("rewardId", "Reward"), Int("weight"), Bool("allowAsRandomReward"));

public sealed class GachaSlotCSVTreeDataProvider()
    : CSVTreeDataProvider<GachaSlot>(ListOf<GachaItem, GachaItemCSVTreeDataProvider>("gachaItems"));

public sealed class TimerGachaRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TimerGachaRewardData>(
        Double("durationInSeconds"),
        Text("dataName"),
        Ids("highlightedCards", "Currency"),
        Ids("highlightedCurrencies", "Currency"),
        Key("Reward"),
        ListOf<GachaSlot, GachaSlotCSVTreeDataProvider>("gachaSlots"),
        Bool("isContentSpecific")
    );

public sealed class TypeRarityCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TypeRarityCurrencyRewardData>(
        Text("dataName"),
        EnumOf<VantorCurrencyType>("currencyType"),
        Key("Reward"),
        Id("rarityId", "Rarity"),
        Double("min"),
        Double("max")
    );

public sealed class VantorCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCurrencyRewardData>(
        Text("dataName"),
        Key("Reward"),
        Id("currencyId", "Currency"),
        Double("min"),
        Double("max")
    );

public sealed class VantorDynamicCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorDynamicCurrencyRewardData>(
        Text("dataName"),
        Key("Reward"),
        Id("currencyId", "Currency"),
        Double("secondsOfPayout"),
        Double("fallbackAmount")
    );

public sealed class VantorGachaRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGachaRewardData>(
        Text("dataName"),
        Ids("highlightedCards", "Currency"),
        Ids("highlightedCurrencies", "Currency"),
        Key("Reward"),
        ListOf<GachaSlot, GachaSlotCSVTreeDataProvider>("gachaSlots"),
        Bool("isContentSpecific")
    );

public sealed class VantorRarityCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorRarityCurrencyRewardData>(
        Text("dataName"),
        Key("Reward"),
        Id("rarityId", "Rarity"),
        Double("min"),
        Double("max")
    );
