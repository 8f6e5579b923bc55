using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Vantor;

/// <summary>
/// Random numbers that follow from a time, or from a seed that looks like one, so that the game and its server draw the same. Only
/// the last digits of a time change fast, so they are moved to where they decide.
/// </summary>
public static class VantorRandomizer
{
    /// <summary>Tells the rewards of one action apart: the seed of the i-th is the time multiplied by this plus i.</summary>
    public const int SEED_MODIFIER = 513;

    public const int DIGITS_BEFORE_COMPLEX_RANDOM = 9;

    /// <summary>All seeds have as many digits as today's times.</summary>
    private const long FirstSeed = 1_000_000_000_000;

    /// <summary>Only a time that was multiplied is beyond this.</summary>
    private static readonly long LatestTime = DateTimeOffset.MaxValue.ToUnixTimeMilliseconds();

    /// <summary>The seed of something random that an action pays. With the action's time, a changed game could choose its reward.</summary>
    /// <param name="seedToken">the player's, from the server; 0 for none</param>
    /// <param name="draw">names this draw, so that each of the player's has a seed of its own</param>
    /// <param name="timestamp">the seed of a player without a token</param>
    public static long SeedOf(int seedToken, string draw, long timestamp) =>
        seedToken == 0 ? timestamp : FirstSeed + Hash($"{seedToken} {draw}") % (9 * FirstSeed);

    /// <param name="max">may itself be drawn</param>
    public static int Randomize(int min, int max, long timestamp)
    {
        if (min >= max)
            return min;

        var range = (long)max + 1 - min;
        var seed = Scatter(timestamp, draw: 1);
        return (int)(MakeUnixTimestampSignificant(seed, GetPowerFromDigits(range)) % range + min);
    }

    /// <summary>Between whole bounds the result is whole.</summary>
    public static double Randomize(double min, double max, long timestamp)
    {
        if (min >= max)
            return min;

        var range = max - min + 1;
        var seed = Scatter(timestamp, draw: 2);
        var digits = GetPowerFromDigits(range);
        var drawn =
            digits <= DIGITS_BEFORE_COMPLEX_RANDOM
                ? FromShortRange(range, MakeUnixTimestampSignificant(seed, digits))
                : FromLongRange(range, digits, MakeUnixTimestampSignificant(seed, DIGITS_BEFORE_COMPLEX_RANDOM));
        return Math.Min(drawn + min, max); // the range of broken bounds is too long by up to one
    }

    /// <summary>The number of decimal digits of a whole number.</summary>
    public static int GetPowerFromDigits(double num)
    {
        var power = (int)Math.Ceiling(Math.Log10(num));
        return num / Math.Pow(10, power) == 1 ? power + 1 : power;
    }

    /// <summary>Swaps the last two digits with the first two of the significant ones, which hardly ever change.</summary>
    public static long MakeUnixTimestampSignificant(long ms, int significantDigits)
    {
        var digits = ms.ToString(CultureInfo.InvariantCulture).ToCharArray();
        var first = digits.Length - significantDigits;
        if (significantDigits < 5 || first < 0)
            return ms;

        (digits[^1], digits[first]) = (digits[first], digits[^1]);
        (digits[^2], digits[first + 1]) = (digits[first + 1], digits[^2]);
        return long.Parse(digits, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// A multiplied time often shares a factor with the number of choices, and then most of them could never be drawn. Its hash
    /// doesn't.
    /// </summary>
    /// <param name="seed">a plain time stays as it is</param>
    /// <param name="draw">tells the pick of a card from that of its amount, which have the same seed</param>
    private static long Scatter(long seed, int draw)
    {
        if (seed <= LatestTime)
            return seed;

        return Hash(string.Create(CultureInfo.InvariantCulture, $"{seed} {draw}"));
    }

    private static long Hash(string text) =>
        BinaryPrimitives.ReadInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text))) >>> 12; // a double holds the rest exactly

    private static double FromShortRange(double range, long time)
    {
        if (range != 2)
            return time % range;
        return (time + 5) % 10 is >= 4 and <= 8 ? 0 : 1;
    }

    private static double FromLongRange(double range, int digits, long time)
    {
        var step = Math.Pow(10, digits - DIGITS_BEFORE_COMPLEX_RANDOM);
        return step * (time % (long)Math.Floor(range / step));
    }
}
