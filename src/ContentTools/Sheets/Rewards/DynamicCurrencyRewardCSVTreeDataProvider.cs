using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class DynamicCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<DynamicCurrencyRewardData>(
        Key("Reward"),
        Id("currencyId", "Currency"),
        Double("secondsOfPayout"),
        Double("fallbackAmount")
    );
