using System.Globalization;

namespace Vantor;

/// <summary>The kinds of value that a save tells apart, in the order of its sections.</summary>
internal enum SavedKind
{
    Double,
    Long,
    String,
    Bool,
}

/// <summary>
/// One value of a save. Its text is made when it is first needed, since most values change more often than they are sent.
/// </summary>
internal sealed class SavedValue
{
    private string? text;

    /// <summary>The value as it was last sent, to be sent again. A change makes a new <see cref="SavedValue"/>, without a line.</summary>
    public StateLine? Line { get; set; }

    public SavedKind Kind { get; private init; }

    public double Real { get; private init; }

    public long Whole { get; private init; }

    public bool Truth => Whole != 0;

    public string Text =>
        text ??= Kind switch
        {
            SavedKind.Double => Format(Real),
            SavedKind.Long => Whole.ToString(CultureInfo.InvariantCulture),
            _ => Truth ? "true" : "false",
        };

    public string PlainText =>
        Kind switch
        {
            SavedKind.Double => Real.ToString("G15", CultureInfo.InvariantCulture),
            SavedKind.Bool => Truth.ToString(),
            _ => Text,
        };

    public static SavedValue Of(double value) => new() { Kind = SavedKind.Double, Real = value };

    public static SavedValue Of(long value) => new() { Kind = SavedKind.Long, Whole = value };

    public static SavedValue Of(bool value) => new() { Kind = SavedKind.Bool, Whole = value ? 1 : 0 };

    /// <param name="value">Null is kept as an empty text.</param>
    public static SavedValue Of(string? value) => new() { Kind = SavedKind.String, text = value ?? "" };

    public static string Format(double value)
    {
        var rounded = value.ToString("G15", CultureInfo.InvariantCulture);
        return Parse(rounded) == value ? rounded : value.ToString("G17", CultureInfo.InvariantCulture);
    }

    public SavedValue AsDouble() => Of(Kind == SavedKind.String ? Parse(Text) : Whole);

    public bool IsSame(SavedValue other) =>
        Kind == other.Kind && (Kind == SavedKind.String ? Text == other.Text : Real.Equals(other.Real) && Whole == other.Whole);

    private static double Parse(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
