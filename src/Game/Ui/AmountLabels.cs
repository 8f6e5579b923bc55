using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Writes what a player has in full, and short, such as "123 K", only where the label is too small for that.</summary>
public static class AmountLabels
{
    public static void ShowWhole(this Label label, double amount) => Show(label, amount, "0");

    /// <summary>With their fraction, because cards can bring half a crystal.</summary>
    public static void ShowCrystals(this Label label, double amount) => Show(label, amount, "0.######");

    private static void Show(Label label, double amount, string pattern)
    {
        label.Text = amount.ToString(pattern, CultureInfo.InvariantCulture);
        for (var decimals = 1; decimals >= 0 && label.IsShortened; decimals--) // a number that ends in dots says nothing
            label.Text = NumberFormatter.FormatDouble(amount, 0, decimals);
    }
}
