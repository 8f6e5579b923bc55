using Tessaro.Engine;

namespace Vantor;

/// <summary>Keeps amounts what players take them for: finite, and never below zero by mere rounding.</summary>
public static class Amounts
{
    /// <summary>What is left of an amount that was spent to the last digit, as a part of it.</summary>
    private const double RoundingError = 1e-14;

    /// <summary>Nothing pays or costs so little. What a sum lacks of a whole number by this is rounding.</summary>
    private const double LeastFraction = 1e-6;

    /// <summary>The largest amount in place of anything beyond it, and nothing in place of no number.</summary>
    public static double Finite(double value) => double.IsNaN(value) ? 0 : Math.Clamp(value, -double.MaxValue, double.MaxValue);

    /// <summary>A change that is no number would ruin the player's save forever, so it counts as 0 and is reported.</summary>
    public static double Change(double amount, string currencyId)
    {
        if (double.IsNaN(amount))
            Log.Error($"[Currency] {currencyId} was to change by something that is no number; it stays as it is.");
        return Finite(amount);
    }

    public static double Add(double amount, double difference)
    {
        var sum = Finite(amount + difference);
        var isRoundingError = sum < 0 && amount > 0 && -sum <= amount * RoundingError;
        return isRoundingError ? 0 : Settle(sum);
    }

    /// <summary>Forty tenths of ten make 40 and not 39.99999999999999, which would not pay for what costs 40.</summary>
    private static double Settle(double sum)
    {
        var whole = Math.Round(sum);
        return Math.Abs(sum - whole) < LeastFraction ? whole : sum;
    }
}
