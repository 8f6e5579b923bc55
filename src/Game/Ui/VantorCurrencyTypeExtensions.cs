/*
 * Leads from a currency type to its card screen; Gang and Support share one, and a type without a
 * card screen throws.
 */
namespace Vantor;

public static class VantorCurrencyTypeExtensions
{
    /// <summary>The screen that shows cards of this kind.</summary>
    public static ScreenId ToScreenId(this VantorCurrencyType type) =>
        type switch
        {
            VantorCurrencyType.Scheme => ScreenId.SchemeCards,
            VantorCurrencyType.Gang or VantorCurrencyType.Support => ScreenId.GangCards,
            _ => throw new InvalidOperationException($"Can't convert VantorCurrencyType.{type} to a ScreenId"),
        };
}
