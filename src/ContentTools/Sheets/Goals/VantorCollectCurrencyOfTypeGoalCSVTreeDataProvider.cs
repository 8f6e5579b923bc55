using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorCollectCurrencyOfTypeGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCollectCurrencyOfTypeGoalData>(
        Key("Goal"),
        EnumOf<VantorCurrencyType>("currencyType"),
        Int("amount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement"),
        Text("dataName")
    );
