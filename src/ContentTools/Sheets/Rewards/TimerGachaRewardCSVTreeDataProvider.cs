using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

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
