/*
 * Maps a business's costs, payout, progression and speed to slots 0 to 13, with two nested lists
 * of upgrade requirements.
 */
namespace Vantor;

/// <summary>
/// Buying at slots 1 to 3 and automating at 4 to 6 have the same shape: cost, currency id,
/// requirements. Both lists use the same requirement provider, so their slots 3 and 6 are all that
/// keeps them apart. Properties bind by name, which makes line order free but leaves a wrong slot
/// number unnoticed by the compiler.
/// </summary>
public sealed class VantorBusinessBalanceFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorBusinessBalanceData>(row =>
        new()
        {
            id = row.Text(0, balance => balance.id),
            costToBuy = row.Double(1, balance => balance.costToBuy),
            buyCurrencyId = row.Text(2, balance => balance.buyCurrencyId),
            upgradeableCurrencyBuyRequirements = row.Tables(
                3,
                new UpgradeableCurrencyRequirementFlatBufferDataProvider(),
                balance => balance.upgradeableCurrencyBuyRequirements
            ),
            costToAutomate = row.Double(4, balance => balance.costToAutomate),
            automateCurrencyId = row.Text(5, balance => balance.automateCurrencyId),
            upgradeableCurrencyAutomationRequirements = row.Tables(
                6,
                new UpgradeableCurrencyRequirementFlatBufferDataProvider(),
                balance => balance.upgradeableCurrencyAutomationRequirements
            ),
            basePayout = row.Double(7, balance => balance.basePayout),
            payoutCurrencyId = row.Text(8, balance => balance.payoutCurrencyId),
            baseProgressionCost = row.Double(9, balance => balance.baseProgressionCost),
            progressionCurrencyId = row.Text(10, balance => balance.progressionCurrencyId),
            rampingCoefficient = row.Double(11, balance => balance.rampingCoefficient),
            baseSpeed = row.Double(12, balance => balance.baseSpeed),
            dataName = row.Text(13, balance => balance.dataName),
        }
    );
