/*
 * Adds or subtracts a span and, when DateTime throws because the result is out of range, returns
 * the limit on the side the move was heading for.
 */
namespace Tessaro.Core;

/// <summary>Date arithmetic that stops at the first and the last date instead of failing.</summary>
public static class DateTimeExtensions
{
    public static DateTime SafeSubtract(this DateTime self, TimeSpan timeSpan)
    {
        try
        {
            return self - timeSpan;
        }
        catch (ArgumentOutOfRangeException)
        {
            // Subtracting a negative span moves forward, so an overflow there ends at MaxValue.
            return timeSpan >= TimeSpan.Zero ? DateTime.MinValue : DateTime.MaxValue;
        }
    }

    public static DateTime SafeAdd(this DateTime self, TimeSpan timeSpan)
    {
        try
        {
            return self + timeSpan;
        }
        catch (ArgumentOutOfRangeException)
        {
            return timeSpan >= TimeSpan.Zero ? DateTime.MaxValue : DateTime.MinValue;
        }
    }
}
