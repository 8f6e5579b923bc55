using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class GachaSlotCSVTreeDataProvider()
    : CSVTreeDataProvider<GachaSlot>(ListOf<GachaItem, GachaItemCSVTreeDataProvider>("gachaItems"));
