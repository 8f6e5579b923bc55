using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorDynamicCollectCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorDynamicCollectCurrencyGoalData>(
        Text("dataName"),
        Double("secondsUntilComplete"),
        Key("Goal"),
        Id("currencyId", "Currency"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
