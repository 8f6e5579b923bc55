using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorGachaRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGachaRewardData>(
        Text("dataName"),
        Ids("highlightedCards", "Currency"),
        Ids("highlightedCurrencies", "Currency"),
        Key("Reward"),
        ListOf<GachaSlot, GachaSlotCSVTreeDataProvider>("gachaSlots"),
        Bool("isContentSpecific")
    );
