namespace Vantor;

/// <summary>Every formula of a scheme's money and time, and the modifiers that change them.</summary>
public interface IEconomy
{
    void Load(IDataManager dataManager, IUserData userData, ICurrencyManager currencyManager, Action<IEconomy>? callback);

    void Cleanup();

    void RegisterModifer(IModifier modifier);

    void UnregisterModifier(IModifier modifier);

    /// <summary>What one cycle of the scheme pays.</summary>
    double GetPayout(IBusiness business, bool applyModifiers);

    /// <summary>As above, with one modifier some levels higher than it is.</summary>
    double GetPayout(IBusiness business, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    double GetPayout(string seasonId, string businessId, bool applyModifiers);

    double GetPayout(string seasonId, string businessId, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    /// <summary>Seconds of one cycle of the scheme.</summary>
    double GetSpeed(IBusiness business, bool applyModifiers);

    double GetSpeed(IBusiness business, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    double GetSpeed(string seasonId, string businessId, bool applyModifiers);

    double GetSpeed(string seasonId, string businessId, bool applyModifiers, int additionalLevels, IModifier? upgradeModifier);

    /// <summary>How many customers the player can pay for, up to the scheme's next breakpoint.</summary>
    int GetMaxProgression(ISeason? season, IBusiness business, bool applyModifiers);

    /// <summary>What so many more customers cost.</summary>
    double GetIncrementProgressionCost(int value, IBusiness business, bool applyModifiers);

    double GetAscensionPower(ISeason season, bool applyModifiers);

    /// <summary>The modifiers that name the target; null for an unknown target.</summary>
    List<IModifier>? GetModifiersAffectingModifiable(string modifiableId);

    /// <summary>The modifiers that change this number of the target, also those that change every target's.</summary>
    List<IModifier>? GetModifiersAffectingModifiable(string modifiableId, string category);
}
