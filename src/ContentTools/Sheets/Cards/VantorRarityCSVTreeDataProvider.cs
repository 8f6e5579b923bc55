using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorRarityCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorRarityData>(Text("dataName"), Text("assetName"), Key("Rarity"));
