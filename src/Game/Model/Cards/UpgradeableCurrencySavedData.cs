/*
 * Stores a card's level and unlocked flag next to its currency amount. Load builds a key for each
 * value from the card's id and reads them; Save writes or removes the values under those same
 * keys, so Load has to come first.
 */
namespace Vantor;

public class UpgradeableCurrencySavedData : CurrencySavedData, IUpgradeableSavedData
{
    public const string UPGRADE_LEVEL = "upgradeLevel";
    public const string IS_UNLOCKED = "isUnlocked";

    private string upgradeLevelKey = "";
    private string isUnlockedKey = "";

    public UpgradeableCurrencySavedData() { }

    public UpgradeableCurrencySavedData(double amount, int upgradeLevel, bool isUnlocked)
        : base(amount)
    {
        this.upgradeLevel = upgradeLevel;
        this.isUnlocked = isUnlocked;
    }

    public int upgradeLevel { get; private set; }

    public bool isUnlocked { get; private set; }

    public override void Load(string id, IKeyValueGameSave gameSave)
    {
        base.Load(id, gameSave);
        upgradeLevelKey = SavedDataUtilities.GetKey(id, UPGRADE_LEVEL);
        isUnlockedKey = SavedDataUtilities.GetKey(id, IS_UNLOCKED);
        // The fallbacks describe a new card: level 0 and locked.
        upgradeLevel = gameSave.GetInt(upgradeLevelKey, 0);
        isUnlocked = gameSave.GetBool(isUnlockedKey, false);
    }

    public override void Save(string id, IKeyValueGameSave gameSave)
    {
        // A deleted card loses both of its own entries here; the base call below runs in either
        // case and deals with the rest.
        if (markedForDeletion)
        {
            gameSave.RemoveBoolKey(isUnlockedKey);
            gameSave.RemoveIntKey(upgradeLevelKey);
        }
        else
        {
            gameSave.SetBool(isUnlockedKey, isUnlocked);
            gameSave.SetInt(upgradeLevelKey, upgradeLevel);
        }

        base.Save(id, gameSave);
    }

    /// <summary>Any amount that is set unlocks the card, even 0.</summary>
    public override void SetAmount(double amount)
    {
        // Unlocking happens on the first change and isn't undone when the amount drops back to 0.
        base.SetAmount(amount);
        if (!isUnlocked)
            Unlock();
    }

    public void Upgrade() => upgradeLevel++;

    public void Unlock() => isUnlocked = true;
}
