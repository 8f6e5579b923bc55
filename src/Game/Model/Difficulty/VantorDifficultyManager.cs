namespace Vantor;

/// <summary>How a number of the content grows with each playthrough.</summary>
public enum IncrementMode
{
    None = 0,
    Additive = 1,
    Multiplicative = 2,
}

/// <summary>Makes a season harder each time it is played again.</summary>
public interface IDifficultyManager
{
    /// <summary>How often the running season was played before: the index into the increment tables.</summary>
    float GlobalModifier { get; }

    void UpdateGlobalModifier(float modifier);

    /// <param name="cap">The most the result may be; 0 or less means no cap.</param>
    double Get(float[]? increment, double amount, double cap, IncrementMode mode);

    int Get(float[]? increment, int amount, int cap, IncrementMode mode);

    float Get(float[]? increment, float amount, float cap, IncrementMode mode);

    void Cleanup();
}

/// <summary>Makes numbers grow with each playthrough of the season.</summary>
public class VantorDifficultyManager : DifficultyManager
{
    public override double Get(float[]? increment, double amount, double cap, IncrementMode mode) =>
        GetCapValue(Scale(GetValueForPlayThrough(increment), amount, mode), cap);

    public override int Get(float[]? increment, int amount, int cap, IncrementMode mode) =>
        (int)GetCapValue(Scale((int)GetValueForPlayThrough(increment), amount, mode), cap);

    /// <summary>The table's entry for the current playthrough; its last one for all later ones.</summary>
    public float GetValueForPlayThrough(float[]? increments) =>
        increments is { Length: > 0 } ? increments[Math.Clamp((int)GlobalModifier, 0, increments.Length - 1)] : 0;

    public double GetCapValue(double value, double cap) => cap > 0 ? Math.Min(value, cap) : value;

    private static double Scale(double increment, double amount, IncrementMode mode) =>
        mode switch
        {
            IncrementMode.None => amount,
            IncrementMode.Additive => Math.Round(increment + amount, MidpointRounding.AwayFromZero),
            IncrementMode.Multiplicative => Math.Round((increment == 0 ? 1 : increment) * amount, MidpointRounding.AwayFromZero),
            _ => throw new ArgumentOutOfRangeException(nameof(mode)),
        };
}

/// <summary>Leaves every number as it is.</summary>
public class DifficultyManager : IDifficultyManager
{
    public virtual float GlobalModifier { get; private set; }

    public virtual void UpdateGlobalModifier(float modifier) => GlobalModifier = modifier;

    public virtual double Get(float[]? increment, double amount, double cap, IncrementMode mode) => amount;

    public virtual int Get(float[]? increment, int amount, int cap, IncrementMode mode) => amount;

    public float Get(float[]? increment, float amount, float cap, IncrementMode mode) => amount;

    public virtual void Cleanup() { }
}
