namespace Vantor;

/// <summary>A card: a currency that counts its copies, and that can be upgraded.</summary>
public interface IUpgradeableCurrency : IUpgradeable, ICurrency
{
    event OnUnlockHandler? onUnlock;

    /// <summary>The player holds a copy.</summary>
    bool isOwned { get; }

    /// <summary>The player held a copy once; the card works from then on.</summary>
    bool isUnlocked { get; }

    int currentLevel { get; }

    IModifierData modifierData { get; }
}
