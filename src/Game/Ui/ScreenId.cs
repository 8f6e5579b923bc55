namespace Vantor;

public enum ScreenId
{
    Loading = 0,
    Scheme = 1,
    SchemeCards = 2,
    GangCards = 3,
    Store = 5,
    DumpsterFire = 6,
    Gacha = 7,
    BurnCards = 8,
}

/// <summary>Which cards a screen shows. Only the two card screens show any.</summary>
public static class ScreenIdExtensions
{
    public static bool HasAssociatedCurrencyType(this ScreenId id) => id is ScreenId.SchemeCards or ScreenId.GangCards;

    /// <summary>The screen's main card type.</summary>
    public static VantorCurrencyType ToCurrencyType(this ScreenId id) => id.AssociatedCurrencyTypes()[0];

    /// <exception cref="NotSupportedException">The screen shows no cards.</exception>
    public static VantorCurrencyType[] AssociatedCurrencyTypes(this ScreenId id) =>
        id switch
        {
            ScreenId.SchemeCards => [VantorCurrencyType.Scheme],
            ScreenId.GangCards => [VantorCurrencyType.Gang, VantorCurrencyType.Support],
            _ => throw new NotSupportedException($"No VantorCardType is associated with ScreenId: {id}"),
        };
}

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
