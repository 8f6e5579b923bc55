using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class UpgradeableCurrencyRequirementCSVTreeDataProvider()
    : CSVTreeDataProvider<UpgradeableCurrencyRequirement>(
        Id("upgradeableCurrencyId", "Currency"),
        Int("upgradeableCurrencyLevel"),
        Int("upgradeableCurrencyLevelOverride")
    );

public sealed class VantorBreakpointCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBreakpointData>(
        Text("dataName"),
        Key("VantorBreakpoint"),
        Int("progressAmount"),
        Id("rewardId", "Reward")
    );

public sealed class VantorBreakpointSequenceCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBreakpointSequenceData>(
        Text("dataName"),
        Key("BreakpointSequence"),
        Ids("breakpointIds", "VantorBreakpoint")
    );

public sealed class VantorBusinessBalanceCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBusinessBalanceData>(
        Text("dataName"),
        Key("BusinessBalance"),
        Double("costToBuy"),
        Id("buyCurrencyId", "Currency"),
        ListOf<UpgradeableCurrencyRequirement, UpgradeableCurrencyRequirementCSVTreeDataProvider>(
            "upgradeableCurrencyBuyRequirements"
        ),
        Double("costToAutomate"),
        Id("automateCurrencyId", "Currency"),
        ListOf<UpgradeableCurrencyRequirement, UpgradeableCurrencyRequirementCSVTreeDataProvider>(
            "upgradeableCurrencyAutomationRequirements"
        ),
        Double("basePayout"),
        Id("payoutCurrencyId", "Currency"),
        Double("baseProgressionCost"),
        Id("progressionCurrencyId", "Currency"),
        Double("rampingCoefficient"),
        Double("baseSpeed")
    );

public sealed class VantorSchemeCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorSchemeData>(
        BoolIfAny("isContentSpecific", true),
        EveryId("associatedCharacterIds", "Character"),
        Key("VantorScheme"),
        Text("dataName"),
        Text("assetName"),
        Ids("associatedCurrencyIds", "Currency")
    );
