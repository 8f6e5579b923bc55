namespace Vantor;

/// <summary>A scheme's numbers in one season.</summary>
public interface IBusinessBalanceData : IStaticData
{
    double costToBuy { get; }

    string buyCurrencyId { get; }

    /// <summary>Cards, and their levels, that buying the scheme asks for.</summary>
    UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements { get; }

    double costToAutomate { get; }

    string automateCurrencyId { get; }

    UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements { get; }

    /// <summary>What one customer pays in one cycle.</summary>
    double basePayout { get; }

    string payoutCurrencyId { get; }

    double baseProgressionCost { get; }

    /// <summary>The currency that customers cost.</summary>
    string progressionCurrencyId { get; }

    /// <summary>How much dearer each next customer is.</summary>
    double rampingCoefficient { get; }

    /// <summary>Seconds of one cycle.</summary>
    double baseSpeed { get; }
}
