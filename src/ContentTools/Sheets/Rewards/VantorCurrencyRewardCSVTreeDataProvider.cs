using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCurrencyRewardData>(
        Text("dataName"),
        Key("Reward"),
        Id("currencyId", "Currency"),
        Double("min"),
        Double("max")
    );
