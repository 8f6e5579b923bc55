using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorDynamicCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorDynamicCurrencyRewardData>(
        Text("dataName"),
        Key("Reward"),
        Id("currencyId", "Currency"),
        Double("secondsOfPayout"),
        Double("fallbackAmount")
    );
