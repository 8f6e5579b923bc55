/*
 * Maps a required currency, its level and a level override to slots 0 to 2; both levels are kept,
 * and no choice is made here.
 */
namespace Vantor;

public sealed class UpgradeableCurrencyRequirementFlatBufferDataProvider()
    : FlatBufferDataProvider<UpgradeableCurrencyRequirement>(row =>
        new()
        {
            upgradeableCurrencyId = row.Text(0, requirement => requirement.upgradeableCurrencyId),
            upgradeableCurrencyLevel = row.Int(1, requirement => requirement.upgradeableCurrencyLevel),
            upgradeableCurrencyLevelOverride = row.Int(2, requirement => requirement.upgradeableCurrencyLevelOverride),
        }
    );
