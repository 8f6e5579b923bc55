using System.Globalization;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>An event of a game whose amounts outgrow every whole number.</summary>
public abstract class VantorTrackwellEvent(string eventName) : TrackwellEvent(eventName)
{
    /// <summary>1,234,567 is 1.234567 with the exponent 6.</summary>
    public static float SplitDoubleIntoComponents(double amount, out int exponent)
    {
        amount = Math.Min(amount, double.MaxValue); // infinity would never get smaller
        for (exponent = 0; amount > 999; exponent += 3)
            amount /= 1000;
        return (float)amount;
    }

    /// <summary>The amount loses its fraction and stops at the limits of an int.</summary>
    public void AddCurrencyIn(
        string? currencyName,
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? displayName
    ) =>
        base.AddCurrencyIn(
            currencyName,
            int.CreateSaturating(amount),
            source,
            subsource,
            itemType,
            itemSubType,
            itemName,
            numPurchases,
            itemCountPerPurchase,
            displayName
        );

    /// <inheritdoc cref="AddCurrencyIn"/>
    public void AddCurrencyOut(
        string? currencyName,
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? displayName
    ) =>
        base.AddCurrencyOut(
            currencyName,
            int.CreateSaturating(amount),
            source,
            subsource,
            itemType,
            itemSubType,
            itemName,
            numPurchases,
            itemCountPerPurchase,
            displayName
        );

    /// <summary>The values of cash that comes in or goes out.</summary>
    protected void Initialize(
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemName,
        int itemAmount
    )
    {
        Add("amountBase", SplitDoubleIntoComponents(amount, out var exponent).ToString("F3", CultureInfo.InvariantCulture));
        Add("amountExp", exponent);
        Add("source", source, 64);
        Add("subsource", subsource, 64);
        Add("itemType", itemType, 64);
        Add("itemName", itemName, 64);
        Add("itemAmount", itemAmount);
    }
}
