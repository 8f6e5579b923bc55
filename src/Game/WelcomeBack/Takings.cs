namespace Vantor;

/// <summary>What the gang has earned while the player was away, and what a video adds.</summary>
public readonly record struct Takings(double Earned, double Bonus, float Multiplier)
{
    public double WithBonus => Amounts.Finite(Earned + Bonus);

    /// <summary>Whether the bonus makes the earnings so many times as large. After a very long time it pays only a part of them.</summary>
    public bool AreMultiplied => Math.Abs(WithBonus - Amounts.Finite(Earned * Multiplier)) <= Earned / 100;
}
