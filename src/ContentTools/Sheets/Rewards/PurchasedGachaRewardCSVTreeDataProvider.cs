using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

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
