namespace Vantor;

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
