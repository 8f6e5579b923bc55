namespace Vantor;

/// <summary>
/// The hosted backend keeps only 32-bit numbers, so a score is stored as its six leading digits with its exponent in front:
/// 250,000,000 as 8,250,000. Stored values sort like the scores.
/// </summary>
public static class StatisticValue
{
    private const int Digits = 6;
    private const int ExponentUnit = 1_000_000;

    public static int Encode(long score)
    {
        if (score <= 0)
            return 0;

        var exponent = (int)Math.Log10(score);
        return exponent * ExponentUnit + (int)Shift(score, Digits - 1 - exponent);
    }

    public static double Decode(int value) =>
        Amounts.Finite(Shift(value % ExponentUnit, (int)Math.Floor((double)value / ExponentUnit) - (Digits - 1)));

    /// <summary>A tenth has no exact double, so moving the point to the left divides.</summary>
    private static double Shift(double number, int places) =>
        places < 0 ? number / Math.Pow(10, -places) : number * Math.Pow(10, places);
}
