namespace Vantor;

/// <summary>What the gang has earned while the player was away, and what a video adds.</summary>
/// <param name="IsCapped">The bonus covers only a part of the time, so it doesn't multiply the earnings.</param>
public readonly record struct Takings(double Earned, double Bonus, float Multiplier, bool IsCapped)
{
    public double WithBonus => Amounts.Finite(Earned + Bonus);
}
