using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorCharacterCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCharacterData>(
        Text("dataName"),
        Text("assetName"),
        Key("Character"),
        Bool("isActive"),
        Bool("isContentSpecific")
    );
