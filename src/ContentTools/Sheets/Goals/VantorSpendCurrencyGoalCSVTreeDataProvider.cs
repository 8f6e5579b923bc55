using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorSpendCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorSpendCurrencyGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("currencyId", "Currency"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
