/*
 * Stores the modifier but ignores it, along with increment, cap and mode; VantorDifficultyManager
 * overrides Get for double and int.
 */
namespace Vantor;

/// <summary>Leaves every number as it is.</summary>
public class DifficultyManager : IDifficultyManager
{
    public virtual float GlobalModifier { get; private set; }

    public virtual void UpdateGlobalModifier(float modifier) => GlobalModifier = modifier;

    public virtual double Get(float[]? increment, double amount, double cap, IncrementMode mode) => amount;

    public virtual int Get(float[]? increment, int amount, int cap, IncrementMode mode) => amount;

    /// <summary>
    /// Not virtual, so float amounts stay unscaled in VantorDifficultyManager too.
    /// </summary>
    public float Get(float[]? increment, float amount, float cap, IncrementMode mode) => amount;

    public virtual void Cleanup() { }
}
