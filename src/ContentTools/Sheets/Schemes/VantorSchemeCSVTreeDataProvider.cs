using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorSchemeCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorSchemeData>(
        BoolIfAny("isContentSpecific", true),
        EveryId("associatedCharacterIds", "Character"),
        Key("VantorScheme"),
        Text("dataName"),
        Text("assetName"),
        Ids("associatedCurrencyIds", "Currency")
    );
