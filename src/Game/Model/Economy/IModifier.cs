namespace Vantor;

/// <summary>Something that changes payouts, speeds, costs and powers: a card, a season, the multiplier of a video ad.</summary>
public interface IModifier
{
    IModifierData modifierData { get; }

    void RegisterModifier(IEconomy economy);

    void UnregisterModifier(IEconomy economy);

    /// <summary>Applies all rows of the category that affect the target.</summary>
    /// <param name="additionalLevels">Levels above the current one, to preview an upgrade.</param>
    void ApplyModifiers(IModifiable modifiable, string category, ref double value, int additionalLevels);

    /// <summary>Applies one row at the modifier's current level.</summary>
    void ApplyModifiers(ModifierData modifierDataToApply, ref double value, int additionalLevels);
}
