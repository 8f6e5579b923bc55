using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class GachaRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<GachaRewardData>(
        Key("Reward"),
        ListOf<GachaSlot, GachaSlotCSVTreeDataProvider>("gachaSlots"),
        Bool("isContentSpecific")
    );
